/*
 * Passes requests for the darkness and the surroundings of skills on to two components on the
 * camera's own object, which hold the tracks; only the references to them are cached here.
 */
using Engine;
using zub;

/// <summary>The tracks that skills run over the picture.</summary>
public abstract partial class SkillPicture
{
    /// <summary>
    /// Looked up again once the cached component is destroyed, so even a pause or a removal can add
    /// one. WhenCreated reads both properties early if there is a camera.
    /// </summary>
    protected SkillBlackAnim blackAnim => field.Alive() ? field : field = Object.GetOrAddComponent<SkillBlackAnim>();

    private SkillEnvAnim envAnim => field.Alive() ? field : field = Object.GetOrAddComponent<SkillEnvAnim>();

    public void ShowSkillBlack(SkillBlackAnimFrames frames, int skillid, uint unitid, int timelineId, Action<uint, bool>? onEndCb) =>
        blackAnim.Show(frames, skillid, unitid, timelineId, onEndCb);

    public void PauseSkillBlack(bool pause, uint unitid) => blackAnim.PauseSkillBlack(pause, unitid);

    public void RemoveBlack(uint unitid, int skillid) => blackAnim.RemoveBlack(unitid, skillid);

    public void ShowSkillEvn(int effectIndex, int envType, float delayTm, float liveTm, uint unitid, int timelineId, Action<uint>? onEndCb) =>
        envAnim.Show(effectIndex, envType, delayTm, liveTm, unitid, timelineId, onEndCb);

    public void PauseSkillEvn(bool pause, uint unitid) => envAnim.Pause(pause, unitid);

    public void RemoveEvn(uint unitid) => envAnim.Remove(unitid);

    public void RemoveAllEvn(uint unitid) => envAnim.RemoveAll(unitid);

    public void RemoveByTimeline(int timelineId) => envAnim.RemoveByTimeline(timelineId);

    public void RemoveEnvByType(int envType) => envAnim.RemoveByType(envType);

    /// <summary>Its other name.</summary>
    public void RemoveEvnByType(int envType) => RemoveEnvByType(envType);

    /// <summary>
    /// ClearDark in the subclasses calls blackAnim but not envAnim, so ending the surroundings as
    /// well takes this separate call.
    /// </summary>
    public void ClearEvn() => envAnim.Clear();
}

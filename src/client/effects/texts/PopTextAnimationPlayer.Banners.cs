/*
 * Takes each banner through a round: Fetch pops a resting one or loads and copies its template,
 * the callback fills and plays it, Step updates it until it has ended, and GiveBack lays it on its
 * stack again. Stacks are keyed by template name, which the banner's object bears as well. Loading
 * may end later than the request, so the callbacks look again at what can change meanwhile, such
 * as the pause, and Fetch compares the scene number.
 */
using System.Numerics;
using Engine;
using zub.config;
using zub.game.service.ModelRes;
using zub.res;
using zub.util;

namespace zub.anim;

/// <summary>Banners with the names of skills and of what buffs do.</summary>
public sealed partial class PopTextAnimationPlayer
{
    private const string SkillNamePackage = "data.qpk";
    private const string SkillNameTemplate = "SkillNameAnimation";

    /// <summary>Those that rest, by the names of their templates.</summary>
    private readonly Dictionary<string, Stack<SkillNameAnimation>> restingBanners = [];

    private readonly List<SkillNameAnimation> _runningSkillNames = [];
    /// <summary>
    /// Kept apart from skill names, because only these count as neighbours when a new buff banner
    /// is placed.
    /// </summary>
    private readonly List<SkillNameAnimation> _runningBuffNames = [];

    /// <summary>Names of templates that are no banners.</summary>
    private readonly HashSet<string> notBanners = [];

    /// <summary>Grows when everything ends. Banners that were asked for before come too late.</summary>
    private int scene;

    /// <summary>Shows what a buff does, in the words of its style.</summary>
    public void AddPopBuff(NewColorTableConfig row, Transform head)
    {
        if (currentSceneType == DemoBattle || string.IsNullOrEmpty(row.buff)) return;
        var use = new ModelUse(head);
        Fetch(row.buff, ResUtil.GetBundleName(row.buff + ".prefab"), banner =>
        {
            // The head may have gone while the template was loading; a banner already made then
            // goes to rest unused.
            if (banner == null || !use.GoesOn || AnchorOf(head) is not { } anchor)
            {
                GiveBack(banner);
                return;
            }
            var birth = BirthOf(row, anchor);
            // The new banner joins the list only after this, so it never has to make way for
            // itself.
            var place = TextPlacing.Place(row, birth, _runningBuffNames, isBanner: true);
            (banner.head, banner.birthPos, banner.showPos, banner.offset) = (head, birth, place, place - anchor with { Z = 0 });
            banner.Play(Localization.GetLanguageCfg((string.IsNullOrEmpty(row.font) ? row.value : row.front) ?? ""), null);
            if (isPaused) banner.Pause();
            _runningBuffNames.Add(banner);
        });
    }

    /// <param name="icon">The name of the skill's picture.</param>
    /// <param name="num">Which of the banners, from 1 to 5.</param>
    public void AddPopName(int skillID, string nameTxt, Transform head, string icon, int num)
    {
        if (currentSceneType == DemoBattle || !this.IsActive()) return;
        var use = new ModelUse(head);
        Fetch(SkillNameTemplate + num, SkillNamePackage, banner =>
        {
            if (banner == null)
            {
                LoggerHelper.Error("不存在模型name = {0}", num);
                return;
            }
            (banner.head, banner.offset) = (use.Held, Vector3.Zero);
            banner.Play(Localization.GetLanguageCfg(nameTxt), icon);
            if (isPaused) banner.Pause();
            // One that has already ended after Play goes straight back to rest.
            if (banner.IsDispose) GiveBack(banner);
            else _runningSkillNames.Add(banner);
        });
    }

    private void Fetch(string name, string package, Action<SkillNameAnimation?> callback)
    {
        // With a spare one the callback runs before Fetch returns.
        if (Resting(name).TryPop(out var spare))
        {
            spare.Transform.SetParent(Transform, keepWorld: false);
            callback(spare);
            return;
        }
        // Here the callback is not called at all, and the error is not logged again.
        if (notBanners.Contains(name)) return;
        var askedIn = scene;
        AssetLoader2.Instance?.LoadUIAsync(package, name, typeof(SceneObject), (loaded, _) =>
        {
            // DisposeBanners has raised the number since the request, so nothing is copied or
            // shown.
            if (askedIn != scene) return;
            var template = loaded as SceneObject;
            if (template != null && template.Get<SkillNameAnimation>() == null)
            {
                if (notBanners.Add(name)) LoggerHelper.Error($"the template {name} of banners has no {nameof(SkillNameAnimation)}", false);
                return;
            }
            // A template that failed to load gives the callback null. Its name is not noted, so
            // the next request tries again.
            var banner = template?.Copy(Transform);
            // GiveBack finds the stack by this name, so it must equal the key that Fetch looks up.
            if (banner != null) banner.Name = name;
            callback(banner?.Get<SkillNameAnimation>());
        }, []);
    }

    private Stack<SkillNameAnimation> Resting(string name)
    {
        if (!restingBanners.TryGetValue(name, out var resting)) restingBanners[name] = resting = new();
        return resting;
    }

    private void GiveBack(SkillNameAnimation? banner)
    {
        if (!banner.Alive()) return;
        // While it rests it keeps no unit in memory.
        banner.head = null;
        // The pool's object is inactive, which hides the banner while it rests.
        banner.Transform.SetParent(_textPoolTrans, keepWorld: false);
        Resting(banner.Object.Name).Push(banner);
    }

    private void StepBanners()
    {
        Step(_runningSkillNames);
        Step(_runningBuffNames);
    }

    private void Step(List<SkillNameAnimation> running)
    {
        // Backwards, because RemoveAt moves up only those that have been stepped already.
        for (var i = running.Count - 1; i >= 0; i--)
        {
            running[i].OnUpdate();
            if (!running[i].IsDispose) continue;
            GiveBack(running[i]);
            running.RemoveAt(i);
        }
    }

    private void PauseBanners(bool pause)
    {
        foreach (var banner in _runningSkillNames.Concat(_runningBuffNames))
        {
            if (pause) banner.Pause();
            else banner.Resume();
        }
    }

    private void DisposeBanners()
    {
        // Requests still loading hold the old number and are dropped when they arrive.
        scene++;
        foreach (var banner in _runningSkillNames.Concat(_runningBuffNames)) GiveBack(banner);
        _runningSkillNames.Clear();
        _runningBuffNames.Clear();
    }

    /// <summary>
    /// Comes after DisposeBanners, which brings the running ones under the pool; Forget then
    /// destroys the pool's children, so no stack may still hold them.
    /// </summary>
    private void ForgetBanners()
    {
        restingBanners.Clear();
        notBanners.Clear();
    }
}

/*
 * Plays the caster's part of a cast: its animation first, then start effects, sounds and a spoken
 * line. SkillStagePrepare leads through these steps and leaves early when effects are switched off
 * or the fight is a LEVELSHOW. The animation speed is set before the effects, because
 * ShowStartEffects reads it back from the caster. Sounds and lines are lists split at "|", whose
 * delays are matched by position.
 */
using System.Numerics;
using Engine;
using zub.cfgutil;
using zub.evt;
using zub.model;
using zub.util;

namespace zub.skill;

/// <summary>The movement of the caster, with the effects, sounds and words that go with it.</summary>
public sealed partial class SkillStageHandler
{
    private const string VoiceSetting = "audio.dub.setting";

    /// <summary>Heroes cast together without a picture that announces them: their sounds wait until they have met.</summary>
    private const float SecondsToMeet = 3;

    public void SkillStagePrepare(SkillActionData info)
    {
        if (Find(info) is not { } stage || Shown(info.target) is not { } target) return;
        var caster = stage.Caster;
        if (stage.Look.actidx > 0)
        {
            // A skill whose target is 1 gets no direction; others get the way to the target along
            // the ground, not normalised.
            var direction = stage.Skill.target == 1 ? Vector3.Zero : (target.Position - caster.Position) with { Y = 0 };
            if (info.skilltype is SkillType.USESKILL_COMMON or SkillType.USESKILL_AUTO or SkillType.USESKILL_MAIN or SkillType.USESKILL_START
                or SkillType.USESKILL_COMBO or SkillType.USESKILL_CHILD)
            {
                caster.SetSpeed(info.animatorSpeed);
            }
            caster.ReleaseSkill(info.stage, stage.Look, direction, SkillConfigUtil.GetSkillAnimaLiveTime((int)info.newskillid), stage.Skill);
        }
        if (info.NoShowEffect) return;
        ShowStartEffects(stage);
        if (Scene!.Field.Type == eClientFightType.LEVELSHOW) return;
        PlaySounds(stage);
        if (caster.roleType == battleSide.SELF) Speak(stage);
    }

    /// <summary>They are as fast as their caster.</summary>
    private void ShowStartEffects(Stage stage)
    {
        var (caster, look) = (stage.Caster, stage.Look);
        // The stage must have an entry in the list: with "a|b" stages 0 and 1 go on, stage 2 shows
        // nothing.
        if (stage.Info.stage >= (look.start ?? "").Split('|').Length) return;
        // A speed of 0 or less counts as 1, as it is used as a divisor below.
        var speed = caster.GetSpeed() > 0 ? caster.GetSpeed() : 1;
        foreach (var (place, effect) in EffectsOf(look.start))
        {
            // An effect whose bone the caster lacks is skipped; the others still play.
            if (caster.GetBone(effect.bind ?? "") is not { } bone) continue;
            var index = CreateEffect(
                stage, effect, stage.Layer, bone, bone.Position,
                liveTime: effect.lifetime / 1000 / speed / speed, delay: SecondsAt(look.startDelay, place) / speed);
            caster.SaveEffect(index);
            caster.SaveInterruptEffect(index);
        }
    }

    private static void PlaySounds(Stage stage)
    {
        var (info, look) = (stage.Info, stage.Look);
        if (string.IsNullOrEmpty(look.startSound)) return;
        var isStaged = info.showTimeline == 1;
        if (isStaged) AudioManager.Instance.ShowTimelineAudio(look, info.timelineId);
        var wait = info.skilltype == SkillType.USESKILL_COMBO && info.showCutin == 0 ? SecondsToMeet : 0;
        var sounds = look.startSound.Split('|');
        // A single sound takes the delay text whole; only several sounds split it.
        string?[] delays = sounds.Length > 1 ? (look.soundDelay(1) ?? "").Split('|') : [look.soundDelay(1)];
        for (var i = 0; i < sounds.Length; i++)
        {
            var delay = Milliseconds(delays.ElementAtOrDefault(i), look);
            // Only a sound that waits can be pushed back with the staged scene.
            if (isStaged && delay == 0) delay = 1;
            // Milliseconds become seconds before the wait is added: 500 in a combo without its
            // picture gives 3.5.
            PlaySound(sounds[i], delay / 1000f + wait);
        }
    }

    private static void PlaySound(string sound, float delay) =>
        Messenger.Tell(AudioEventType.PLAY_SOUND, sound, delay, (byte)1, SoundConfigUtil.VolumeOf(sound));

    /// <summary>The caster says one of its lines, in the language that the player has chosen for voices.</summary>
    private static void Speak(Stage stage)
    {
        var look = stage.Look;
        // Settings above 1 choose the jp lines, 0 and 1 the cn ones, each with its own delays.
        var (lines, delays) = Settings.Int(VoiceSetting, 0) > 1
            ? (look.jpskillSound, look.jpskillSounddelay)
            : (look.cnskillSound, look.cnskillSounddelay);
        if (string.IsNullOrEmpty(lines)) return;
        var line = lines.Split('|');
        var chosen = Rand.Range(0, line.Length);
        var delay = 0;
        if (!string.IsNullOrEmpty(delays))
        {
            var each = delays.Split('|');
            // Only the chosen line is checked, so a list that is too short throws only when a line
            // beyond its end is drawn.
            if (chosen >= each.Length) throw new InvalidDataException($"SkillShowConfig {look.id} has fewer delays than voices");
            delay = Milliseconds(each[chosen], look);
        }
        // This delay stays in milliseconds, while PlaySound takes seconds.
        AudioManager.Instance.onPlayLuaSoundSpeak(line[chosen], delay, SoundConfigUtil.VolumeOf(line[chosen]));
    }
}

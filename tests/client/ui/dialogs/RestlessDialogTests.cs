/*
 * Puts a stage of six dialogs through random shows and hides, and checks after each round that
 * what is open can be seen and used. The test body picks the main acts, while script hooks add a
 * few more from inside focus, blur, close, create and hide. Each round stirs the hooks up,
 * performs its acts with random pauses, calms the hooks, waits for movements and removals to end
 * and asks Fault for the first thing wrong. One stage serves all rounds of a seed, so leftovers of
 * one round can show up in a later one.
 */
using Engine;
using Teskor;
using uiext;
using zub.ui;

namespace Client.Tests.ui.dialogs;

/// <summary>
/// Scripts open and close dialogs at random, also while they hear of others, and some panels take their time to come and go.
/// In the end the player sees what is open and can use what lies on top.
/// </summary>
[Collection("engine")]
public sealed class RestlessDialogTests
{
    private const int Rounds = 8;
    private const int Acts = 12;

    /// <summary>
    /// Fault finds the fullscreen dialogs by names that begin with "full", so a new one has to be
    /// named that way.
    /// </summary>
    private static readonly (string Name, string Settings)[] dialogs =
    [
        ("plain", ""), ("kept", "delayDestroyTm = 1"), ("pop", "canTween = true"), ("high", "layerType = 3"),
        ("full", "fullscreen = true"), ("fullKept", "fullscreen = true, delayDestroyTm = 1"),
    ];

    /// <summary>
    /// Fixed seeds, 1100 to 1119, drive both the C# and the script generator, so that a failing
    /// case can be run again.
    /// </summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1100, 20)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void What_is_open_can_be_seen_and_used_whatever_scripts_do(int seed)
    {
        using var stage = new DialogStage(RunMode.NoWindow, [.. dialogs.Select(static dialog => (dialog.Name, Color.White, 0f, dialog.Settings))]);
        var (random, acts) = (new Random(seed), new List<string>());
        stage.State.Set("note", (Action<string>)acts.Add);
        stage.State.Set("dress", (Action<SceneObject, int>)Dress);
        stage.State.Set("names", string.Join(' ', dialogs.Select(static dialog => dialog.Name)));
        // A hook acts about once in six calls and takes one from left, so a round sees at most
        // three such acts and hooks that set each other off cannot go on for ever. One act in
        // three is a show. Awake is wrapped, not replaced, and gives each new panel a random kind
        // of fade.
        stage.State.DoString($$"""
            math.randomseed({{seed}})
            local all, left = {}, 0
            for name in names:gmatch('%S+') do all[#all + 1] = name end
            function calm() left = 0 end
            function excite() left = 3 end
            local function reaction(when)
                return function()
                    if left == 0 or math.random(6) > 1 then return end
                    left = left - 1
                    local other = all[math.random(#all)]
                    local act = math.random(3) == 1 and 'show' or 'hide'
                    note(when .. ': ' .. act .. ' ' .. other)
                    _G[act](other)
                end
            end
            for _, name in ipairs(all) do
                local class, ctrl = _G[name], _G[name .. 'Ctrl']
                local awake = class.Awake
                class.Awake = function(lb) awake(lb) dress(lb.Object, math.random(3)) end
                for _, event in ipairs { 'OnFocus', 'OnBlur', 'OnClose' } do class[event] = reaction(name .. '.' .. event) end
                for _, event in ipairs { 'OnCreate', 'OnHide' } do ctrl[event] = reaction(name .. '.' .. event) end
            end
            """);
        for (var round = 0; round < Rounds; round++)
        {
            acts.Clear();
            stage.State.DoString("excite()");
            for (var i = 0; i < Acts; i++)
            {
                acts.Add($"{(random.Next(5) < 3 ? "show" : "hide")} {dialogs[random.Next(dialogs.Length)].Name}");
                // Turns the noted words into a call: "show pop" becomes show('pop').
                stage.State.DoString(acts[^1].Replace(" ", "('") + "')");
                // After about one act in three up to 0.6 seconds pass, so the next may fall within
                // a fade of 0.2 or 0.4 seconds, or after it.
                if (random.Next(3) == 0) stage.Pass(random.NextSingle() * 0.6f);
            }
            stage.State.DoString("calm()");
            // Outlasts the longest delay of 1 second and the fades, so whatever is closed should
            // be gone by now.
            stage.Pass(2.5f);
            var fault = Fault(stage);
            Assert.True(fault == null, $"round {round}: {fault}\n{string.Join(", ", acts)}");
        }
    }

    /// <summary>Gives a panel a part that fades in and out, by itself or in a queue.</summary>
    private static void Dress(SceneObject panel, int kind)
    {
        // Kind 3 stays without a fade, kind 1 has a part that fades by itself, and kind 2 goes on
        // to put that part in queues.
        if (kind == 3) return;
        var part = panel.Transform.Find("button")!.Object.Add<QuorvinUIAni>();
        part.ShowBehaviors = [new() { Fade = new() { Enabled = true, Duration = 0.2f } }];
        part.HideBehaviors = [new() { Hides = true, Fade = new() { Enabled = true, Duration = 0.4f } }];
        if (kind == 1) return;
        var queue = panel.Add<QuorvinUIAnimationQueue>();
        queue.ShowQueue = [new() { Animations = [new() { Animation = part }] }];
        queue.HideQueue = [new() { Animations = [new() { Animation = part }] }];
    }

    /// <summary>
    /// Returns the first fault found, or null. Windows are sorted from the lowest to the uppermost,
    /// which the search for the cover and the last check rely on.
    /// </summary>
    private static string? Fault(DialogStage stage)
    {
        var open = dialogs.Where(dialog => stage.Layer.getUICtrl(dialog.Name) != null).Select(dialog => stage.Window(dialog.Name)).OrderBy(static window => window.LayerOrder).ToList();
        var all = string.Join(' ', open.Select(static window => $"{window.PanelName}@{window.LayerOrder}"));
        if (open.DistinctBy(static window => window.LayerOrder).Count() < open.Count) return "two have one place: " + all;
        // A panel under the root that belongs to no open window was closed but never removed.
        if (SceneObject.Find("UIRoot")!.GetAllDown<LuaBehaviour>().Find(panel => !open.Exists(window => window.NowUIPanel == panel.Object)) is { } left) return $"{left.Name} is closed, but not gone: {all}";
        // Dialogs below the uppermost fullscreen one may be hidden and are skipped: with plain,
        // full and pop open, cover is 1, and full and pop are checked. Without a fullscreen one it
        // is -1, which Max turns into 0, so all are checked.
        var cover = open.FindLastIndex(static window => window.PanelName.StartsWith("full"));
        foreach (var window in open.Skip(Math.Max(cover, 0)))
        {
            if (!window.visible) return $"{window.PanelName} is hidden: {all}";
            if (!window.NowUIPanel!.Get<UiRaycaster>()!.Enabled) return $"{window.PanelName} takes no presses: {all}";
            if (window.NowUIPanel.Transform.Find("button")!.Object.Get<CanvasGroup>() is { Alpha: < 0.99f }) return $"{window.PanelName} is faint: {all}";
        }
        return open is [.., { NowUIPanel: { } top }] && !PanelState.HasFocus(top) ? "the uppermost has no focus: " + all : null;
    }
}

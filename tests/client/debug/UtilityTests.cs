/*
 * Checks small makers' tools on a headless engine: the level point editor, the error panel, the
 * collector of text templates and the debug boxes. The constructor points Folders.Data to a
 * temporary folder for what is saved, and Dispose closes the scripts and the engine before it
 * deletes that folder and puts the settings back. The editor test goes through NewEditor, Place
 * and Markers: it places points by mouse, saves them and reads them back in a second editor.
 */
using System.Numerics;
using Engine;
using Qelix;
using zub;
using zub.ui.view;
using zub.util;

namespace Client.Tests.debug;

/// <summary>The small tools with which the game's makers build and check it.</summary>
[Collection("engine")]
public sealed class UtilityTests : IDisposable
{
    private readonly string before = Folders.Data;
    private readonly Headless engine = new();

    public UtilityTests()
    {
        Folders.Data = Directory.CreateTempSubdirectory("tools").FullName;
        InitConfig.IsDebug = LuaLoader.ReadsOwn = true;
    }

    public void Dispose()
    {
        LuaManager.Instance?.Close();
        engine.Dispose();
        Messenger.Cleanup();
        // Has to come before the line below, after which Folders.Data names the former folder
        // again.
        Directory.Delete(Folders.Data, true);
        (Folders.Data, LuaLoader.ReadsOwn, InitConfig.IsDebug) = (before, false, false);
    }

    [Fact]
    public void Level_points_come_back_as_they_were_saved_also_where_numbers_have_a_comma()
    {
        using var comma = new CommaLanguage();
        var editor = NewEditor();
        editor.sectionId = 3;
        editor.ReadyList();
        Place(1.5f, 2.25f);
        Place(-40, 7);
        editor.SaveLevelList();
        // Saving the list twice must not double the points: two names are expected, not four.
        editor.SaveLevelList();
        editor.Save();
        var saved = Markers(editor);
        Assert.Equal(["30001", "30002"], saved.Select(marker => marker.Name));
        // Makes sure that a fraction is there at all, since whole numbers would not show a mistake
        // with the comma.
        Assert.NotEqual(0, saved[0].Place.X % 1);
        Assert.Equal(saved, Markers(NewEditor()));
    }

    [Fact]
    public void The_error_panel_shows_the_running_batch_and_then_begins_anew()
    {
        var panel = new SceneObject("panel", rect: true).Add<ShowErrorLog>();
        panel.logMsg = new SceneObject("text", panel.Transform, rect: true).Add<UiText>();
        Runner.Ticks(2);
        Messenger.Cleanup();
        for (var i = 1; i <= 12; i++) Messenger.Tell(LoggerHelper.SHOW_STATUS, i + ";");
        Assert.Equal("1;2;3;4;5;6;7;8;9;10;11;12;", panel.logMsg.text);
        Messenger.Tell(LoggerHelper.SHOW_STATUS, "13;");
        // Twelve messages fill a batch and the next one starts a new text, while UpdateMsg below
        // lists the newest first across both.
        Assert.Equal("13;", panel.logMsg.text);
        panel.UpdateMsg();
        Assert.StartsWith("13;12;11;", panel.logMsg.text);
    }

    [Theory]
    [InlineData("获得100金币", "获得[-0-]金币")]
    [InlineData("第1/10关", "第[-0-]/[-1-]关")]
    [InlineData("no Chinese", null)]
    public void Shown_texts_become_templates_for_translators(string text, string? template)
    {
        // Lines is shared and may hold templates already, so only what is new is compared.
        var known = util.LocalizationHelper.Lines.ToArray();
        Assert.Equal(text, util.LocalizationHelper.OnTextChange(text));
        Assert.Equal(template == null ? [] : [template], util.LocalizationHelper.Lines.Except(known));
    }

    [Fact]
    public void Boxes_that_are_apart_share_less_than_nothing()
    {
        var box = DebugBox.Create("box");
        (box.Center, box.Size) = (new Vector3(1, 0, 0), new Vector3(2, 2, 2));
        // Along x the boxes span 0 to 2 and 1 to 3 and share 1. Along z they span -1 to 1 and 2 to
        // 4, so 1 - 2 gives -1, the gap.
        Assert.Equal(new Vector3(1, 2, -1), box.CrossTo(new Bounds(new Vector3(2, 0, 3), new Vector3(2, 4, 2))).Size);
    }

    private static MouseClickPos NewEditor()
    {
        LuaManager.Instance?.Close();
        new SceneObject("scripts").Add<LuaManager>();
        if (SceneObject.Find("CameraUI") == null) new SceneObject("CameraUI").Add<Camera>().Orthographic = true;
        var editor = new SceneObject("map", rect: true).Add<MouseClickPos>();
        new SceneObject("dangqian", editor.Transform, rect: true);
        Runner.Ticks(2);
        return editor;
    }

    /// <summary>The points that the third section shows.</summary>
    private static (string Name, Vector3 Place)[] Markers(MouseClickPos editor)
    {
        editor.sectionId = 3;
        editor.ToLead();
        // The first child is dangqian, which NewEditor puts there before any point.
        return [.. Enumerable.Range(1, editor.Transform.ChildCount - 1).Select(i => editor.Transform.Child(i)).Select(marker => (marker.Object.Name, marker.LocalPosition))];
    }

    private static void Place(float x, float y)
    {
        InputFeed.KeyDown(Key.LeftAlt);
        InputFeed.PointerAt(x, y);
        Runner.Tick();
        InputFeed.ButtonDown(1);
        Runner.Tick();
        InputFeed.ButtonUp(1);
        Runner.Tick();
    }
}

/*
 * Checks what the builder finds by reading Lua scripts: names, dialogs, listeners and texts that
 * would fail silently in the game. Each test gives ScriptNames a dictionary from script path to
 * script text and a list of built screens, then asks for the Mistakes, Warnings or Untranslated
 * texts of one file. A message starts with the path and, where one line is to blame, its number.
 * Where the data holds null, the list must be empty.
 */
using Builder;

namespace Client.Tests.builder;

public sealed class ScriptNameTests
{
    /// <summary>While the game runs, nothing at all would happen.</summary>
    [Theory]
    [InlineData("Messenger.Broadcast(\"restart.gane\")", "the client has no event \"restart.gane\"")]
    [InlineData("Messenger.AddListener(\"scene.loaded\", f)", "the client has no event \"scene.loaded\"")]
    [InlineData("dialog.Hears(\"scene.loaded\", f)", "the client has no event \"scene.loaded\"")]
    [InlineData("lb:AddClick(dialog.back, function() UIController.Close(\"bag/Bags\") end)", "there is no dialog \"bag/Bags\"")]
    [InlineData("lb:AddClick(dialog.back, function() UIController.Close('bag/Bags') end)", "there is no dialog \"bag/Bags\"")]
    [InlineData("local places = { bag = \"bag/Bags\", pictures = \"art/Bags\" }", "there is no dialog \"bag/Bags\"")]
    [InlineData("local Bag = require \"Jaxo/model/bag\"", "there is no script \"Jaxo/model/bag\"")]
    [InlineData("CmdHandler.Send(4, 3, \"stItemUserUserCmd\", { itemID = 1 })", "there is no command \"stItemUserUserCmd\"")]
    [InlineData("CmdHandler.On(4, 3, \"stItemUseResultUserCmd\", f)", "stItemUseResultUserCmd has the numbers 4, 4")]
    [InlineData("if CmdHandler.MayAsk(4, 3) then CmdHandler.Send(4, 3, \"stItemUseUserCmd\") end", "MayAsk needs the numbers of the answer; 4, 3 is what is sent")]
    [InlineData("ConfigAsset.GetById(\"HeroesConfig\", 1)", "there is no table \"HeroesConfig\"")]
    [InlineData("UIController:Open(\"bag/Bag\")", "UIController is called with \".\"")]
    [InlineData("dialog.price.text = T(\"需要 %d 滴灯油\")", "\"需要 %d 滴灯油\" needs values")]
    [InlineData("f(\"一，二\"，2) -- 三，四", "\"，\" is no sign of Lua")]
    [InlineData("CmdHandler.On(4, 4, \"stItemUseResultUserCmd\", f) require \"Jaxo/model/Bag\"", null)]
    [InlineData("f() -- UIController.Open(\"bag/Bags\")", null)]
    [InlineData("Messenger.Broadcast(\"restart.game\") UIController.Open(\"bag/Bag\", 1) UIController.Open(\"bag/\" .. name)", null)]
    public void A_name_that_nobody_hears_is_told_with_its_line(string line, string? mistake)
    {
        const string file = "content/lua/Jaxo/model/Bag.lua";
        var names = new ScriptNames(new Dictionary<string, string> { ["content/lua/Jaxo/ctrl/bag/BagCtrl.lua"] = "", [file] = "local f\n" + line }, []);
        string[] expected = mistake == null ? [] : [$"{file}(2): error : {mistake}"];
        // The whole list is compared, so a line may give no second message. Thus "bag/Bags" in a
        // plain table is told but "art/Bags" beside it is not, and a name in a comment or one
        // joined with .. at run time is passed over.
        Assert.Equal(expected, names.Mistakes(file));
    }

    [Theory]
    [InlineData("BagCtrl = {}\nfunction BagCtrl.GetPanelName() return \"bag/Bag\", \"bag\" end", null)]
    [InlineData("BgaCtrl = {}\nfunction BgaCtrl.GetPanelName() return \"bag/Bag\", \"bag\" end", " : error : the dialog must be the global table BagCtrl")]
    [InlineData("BagCtrl = {}\nfunction BagCtrl.GetPanelName() return 'bag/Bag', 'bag' end", null)]
    [InlineData("BagCtrl = {}\nfunction BagCtrl.GetPanelName() return place, \"bag\" end", "(2): error : GetPanelName must give the names of the dialog and of its screen")]
    [InlineData("BagCtrl = {}", " : error : GetPanelName must give the names of the dialog and of its screen")]
    [InlineData("BagCtrl = {}\nfunction BagCtrl.GetPanelName() return \"bags/Bag\", \"bag\" end", "(2): error : this is the dialog \"bag/Bag\"")]
    [InlineData("BagCtrl = {}\nfunction BagCtrl.GetPanelName() return \"bag/Bag\", \"bga\" end", "(2): error : there is no screen \"bga\"")]
    public void A_dialog_that_could_not_open_is_told(string script, string? mistake)
    {
        // The path sets what is expected: the file name gives the global table BagCtrl, and folder
        // and file name without Ctrl give the dialog "bag/Bag".
        const string file = "content/lua/Jaxo/ctrl/bag/BagCtrl.lua";
        string[] expected = mistake == null ? [] : [file + mistake];
        // The screen "bag" is known through bag.prefab, so "bga" is told. Where GetPanelName is
        // missing altogether, or the table has the wrong name, the message carries no line.
        Assert.Equal(expected, new ScriptNames(new Dictionary<string, string> { [file] = script }, ["bag.prefab"]).Mistakes(file));
    }

    /// <summary>
    /// Two things must meet for the warning: the model has an Init, and Jaxo_Models.lua does not
    /// name it. A model with just a Use needs no start.
    /// </summary>
    [Theory]
    [InlineData("Keepers", "function Bag.Init() end", "warning : Jaxo_Models.lua does not start this model")]
    [InlineData("Bag", "function Bag.Init() end", null)]
    [InlineData("Keepers", "function Bag.Use() end", null)]
    public void A_model_that_nobody_starts_is_warned_of(string started, string model, string? warning)
    {
        const string file = "content/lua/Jaxo/model/Bag.lua";
        // The doubled braces are single ones in an interpolated string, so the script reads {
        // "Keepers" }.
        var names = new ScriptNames(new Dictionary<string, string> { ["content/lua/Jaxo/model/Jaxo_Models.lua"] = $"{{ \"{started}\" }}", [file] = model }, []);
        string[] expected = warning == null ? [] : [$"{file} : {warning}"];
        Assert.Equal(expected, names.Warnings(file));
    }

    /// <summary>Nobody calls the one, and the other is called for parts that are gone.</summary>
    [Theory]
    [InlineData("function dialog.OnColse() end", "nobody calls OnColse")]
    [InlineData("  Player.changed:Add(dialog.Show)", "Player.changed:Add(dialog.Show) goes on when the dialog is closed")]
    [InlineData("  Messenger.AddListener(\"restart.game\", function() end)", "Messenger.AddListener(\"restart.game\", function goes on when the dialog is closed")]
    [InlineData("  CmdHandler.On(4, 4, \"stItemUseResultUserCmd\", f)", "CmdHandler.On(4, 4) hears once more after each opening; it belongs outside of functions")]
    [InlineData("CmdHandler.On(4, 4, \"stItemUseResultUserCmd\", f)", null)]
    [InlineData("  EachFrame.add(f)\n  EachFrame.remove(f)\n  dialog.field.Changed:Add(f)", null)]
    public void A_callback_that_never_comes_and_a_listener_that_stays_are_warned_of(string line, string? warning)
    {
        const string file = "content/lua/Jaxo/ctrl/bag/BagCtrl.lua";
        var names = new ScriptNames(new Dictionary<string, string> { [file] = "function dialog.Awake(lb) end\n" + line }, []);
        // An EachFrame.add that has its remove gives no warning, nor does a listener on a field of
        // the dialog itself, whereas one on Player.changed does.
        string[] expected = warning == null ? [] : [$"{file}(2): warning : {warning}"];
        Assert.Equal(expected, names.Warnings(file));
    }

    [Theory]
    [InlineData("T('灯灭了')", "灯灭了")]
    [InlineData("T(\"灯灭了\")", "灯灭了")]
    [InlineData("T('一\\n二') T('灯\\n二')", "灯\\n二")]
    [InlineData("T('又是\"灯\"') T(\"\\\"灯\\\"\") -- T(\"灯灭了\")", "又是\"灯\"")]
    public void A_text_without_translation_is_warned_of_in_any_quotes(string line, string text)
    {
        const string file = "content/lua/Jaxo/model/Bag.lua";
        var names = new ScriptNames(new Dictionary<string, string> { [file] = "local f\n" + line }, []);
        // The list knows the text "灯" with its quotes, and 一\n二. T("\"灯\"") therefore counts as
        // translated once its escapes are read, while T('又是"灯"') is another text and is told. A
        // call of T in a comment is not looked at. In the message \n stays a backslash and an n,
        // and inner quotes stand as they are.
        Assert.Equal([$"{file}(2): warning : no translation of \"{text}\""], names.Untranslated(file, new Translations("words.tsv", "中文\tEnglish\n\"灯\"\tlamp\n一\\n二\tone\\ntwo")));
    }
}

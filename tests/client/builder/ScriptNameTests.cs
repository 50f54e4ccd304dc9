using Builder;

namespace Client.Tests.builder;

public sealed class ScriptNameTests
{
    /// <summary>While the game runs, nothing at all would happen.</summary>
    [Theory]
    [InlineData("Messenger.Broadcast(\"restart.gane\")", "the client has no event \"restart.gane\"")]
    [InlineData("Messenger.AddListener(\"scene.loaded\", f)", "the client has no event \"scene.loaded\"")]
    [InlineData("lb:AddClick(dialog.back, function() UIController.Close(\"bag/Bags\") end)", "there is no dialog \"bag/Bags\"")]
    [InlineData("Messenger.Broadcast(\"restart.game\") UIController.Open(\"bag/Bag\", 1) UIController.Open(\"bag/\" .. name)", null)]
    public void A_name_that_nobody_hears_is_told_with_its_line(string line, string? mistake)
    {
        var names = new ScriptNames(["content/lua/Jaxo/ctrl/bag/BagCtrl.lua", "content/lua/Jaxo/model/Bag.lua"]);
        string[] expected = mistake == null ? [] : ["Bag.lua(2): error : " + mistake];
        Assert.Equal(expected, names.Mistakes("Bag.lua", "local f\n" + line));
    }
}

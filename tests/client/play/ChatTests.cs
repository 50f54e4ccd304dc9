/*
 * Tests the chat window in a real game, from signing in to the words on the screen. One test
 * follows a single message through field, button and list, the other fills the list with 60 lines
 * and scrolls it. Input goes through the game's own controls or, where a player could not type it,
 * straight to the Lua chat model.
 */
using Engine;

namespace Client.Tests.play;

[Collection("engine")]
public sealed class ChatTests
{
    [Fact]
    public void What_players_say_is_shown_as_typed_with_emoji_and_their_names_answer()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Chat");
        // Sending is greyed out while the field is empty and again possible once something stands
        // in it.
        Assert.True(IsGrey());
        game.Write("chat", "Panel/Field", "<b>Where</b> are the boats tonight? They should be home ");
        game.Press("chat", "Panel/Emoji/Row/1");
        Assert.False(IsGrey());
        game.Press("chat", "Panel/Send");
        // A zero-width space after each < keeps typed tags from working as markup, so they appear
        // as text. The emoji pressed above was added as #01.
        game.Until("words", () => game.Text("chat", "Panel/Page/Lines/*").EndsWith("<\u200Bb>Where<\u200B/b> are the boats tonight? They should be home #01", StringComparison.Ordinal));
        Assert.True(SceneObject.FindFirst<InputField>()!.IsWriting);
        // The tap is repeated until it hits something, as the line may still be moving into place.
        game.Until("tap on the name", static () => Game.Press(90, 327));
        Assert.Equal($"@{game.Text("jaxo_mainui", "Head/Name")} ", SceneObject.FindFirst<InputField>()!.text);

        game.Press("chat", "Panel/Close");
        game.Until("the island", () => !game.Shows("chat"));
        // The field takes no line feeds; whoever speaks without it fills nobody's screen with them.
        LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Chat').Say('<b>Fog\\n\\nhorn')");
        // Each of the two line feeds has become a space, hence two between the words.
        game.Until("news of the talk", () => game.Text("jaxo_mainui", "News/*").EndsWith(": <\u200Bb>Fog  horn", StringComparison.Ordinal));
        Assert.Empty(game.Errors);

        static bool IsGrey() => SceneObject.FindFirst<GrayObject>()!.IsGray;
    }

    [Fact]
    public void A_long_talk_has_objects_only_in_view_and_lets_the_player_read_older_lines()
    {
        const int Lines = 60;
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Chat");
        Say($"for i = 1, {Lines} do chat.Say('line ' .. i) end");
        game.Until("last line", () => Shown().Contains("line 60"));
        // Only a window of the 60 lines may have objects: enough to fill the view, far fewer than
        // all.
        Assert.InRange(Shown().Count, 8, 20);

        game.Pass(0.5); // the way to the last line
        LuaManager.Instance!.luaState!.DoString("ChatCtrl.lines:ReturnStarPos()");
        game.Until("first line", () => Shown().Contains("line 1"));
        // A new line must not pull the view to the end while the player reads at the top.
        Say("chat.Say('line 61')");
        game.Pass(1);
        Assert.Contains("line 1", Shown());
        Assert.Empty(game.Errors);

        List<string> Shown() => [.. Enumerable.Range(0, Lines).Select(i => game.Text("chat", $"Panel/Page/Lines/*{i}").Split("  ")[^1]).TakeWhile(static text => text != "")];

        static void Say(string script) => LuaManager.Instance!.luaState!.DoString("local chat = require 'Jaxo/model/Chat' " + script);
    }
}

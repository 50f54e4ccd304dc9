using Engine;
using uiext;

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
        game.Until("emoji", () => SceneObject.FindFirst<TextWithIcon>() is { icons: [{ img.Enabled: true }, ..] });

        game.Write("chat", "Panel/Field", "<b>Where</b> are the boats tonight? They should be home ");
        game.Press("chat", "Panel/Emoji/*");
        game.Press("chat", "Panel/Send");
        game.Until("words", () => game.Text("chat", "Panel/Page/Lines/*").EndsWith("<\u200Bb>Where<\u200B/b> are the boats tonight? They should be home #01", StringComparison.Ordinal));
        Game.Press(125, 308);
        Assert.Equal($"@{game.Text("jaxo_mainui", "Head/Name")} ", SceneObject.FindFirst<InputField>()!.text);

        game.Press("chat", "Panel/Close");
        game.Until("the island", () => !game.Shows("chat"));
        LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Chat').Say('<b>Fog')");
        game.Until("news of the talk", () => game.Text("jaxo_mainui", "News/*").EndsWith(": <\u200Bb>Fog", StringComparison.Ordinal));
        Assert.Empty(game.Errors);
    }
}

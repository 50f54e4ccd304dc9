namespace Client.Tests.play;

[Collection("engine")]
public sealed class FriendsTests
{
    private const string First = "Panel/Page/Lines/*", Second = "Panel/Page/Lines/*1";

    [Fact]
    public void Two_players_become_friends_and_hear_what_they_said_while_one_was_away()
    {
        using var game = new Game();
        Enter("ada");
        game.LeaveForAnotherAccount();
        Enter("bo");
        GoToFriends();
        game.Press("friend_list", Second + "/Ask");
        game.Until("end of asking", () => game.Text("friend_list", Second + "/About") == "等待回音……");
        game.Press("friend_list", "Panel/Close");
        game.LeaveForAnotherAccount();

        Enter("ada");
        GoToFriends();
        game.Press("friend_list", Second + "/Accept");
        game.Until("friend", () => game.Text("friend_list", Second + "/About") == "守灯人 · 1级");
        game.Press("friend_list", Second + "/Talk");
        Say("<b>Ahoy");
        game.Press("chat", "Panel/Close");
        game.LeaveForAnotherAccount();

        Enter("bo");
        GoToFriends();
        game.Until("news", () => game.IsShown("friend_list", Second + "/Talk/Mark"));
        game.Press("friend_list", Second + "/Talk");
        game.Until("words", () => game.Text("chat", First).EndsWith("<\u200Bb>Ahoy", StringComparison.Ordinal));
        Assert.Empty(game.Errors);

        void Enter(string account)
        {
            game.SignIn(account);
            game.EnterIsland();
        }

        void GoToFriends()
        {
            game.Press("jaxo_mainui", "Foot/Chat");
            game.Press("chat", "Panel/Friends");
        }

        void Say(string words)
        {
            game.Write("chat", "Panel/Field", words);
            game.Press("chat", "Panel/Send");
            game.Until("own words", () => game.Text("chat", First) != "");
        }
    }

    [Fact]
    public void Islanders_answer_their_friends_until_the_friendship_ends()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Chat");
        game.Press("chat", "Panel/Friends");
        game.Press("friend_list", First + "/Accept");
        game.Press("friend_list", First + "/Talk");
        game.Write("chat", "Panel/Field", "在吗");
        game.Press("chat", "Panel/Send");
        game.Until("answer", () => game.Text("chat", Second).StartsWith("<ahref=name>阿珠</a>", StringComparison.Ordinal));
        game.Press("chat", "Panel/Close");
        game.Until("island without news", () => !game.Shows("chat") && !game.IsShown("jaxo_mainui", "Foot/Chat/Mark"));
        game.Press("jaxo_mainui", "Foot/Chat");
        game.Press("chat", "Panel/Friends");
        game.Press("friend_list", First + "/Leave");
        game.Press("ConfirmDialog", "Panel/Continue");
        game.Until("end of the friendship", () => game.IsShown("friend_list", First + "/Ask"));
        Assert.Empty(game.Errors);
    }
}

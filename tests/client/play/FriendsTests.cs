/*
 * Tests friendship through the windows of a running game. Two accounts take turns in one client,
 * so each must sign in, act and leave before the other can answer. A second test befriends an
 * islander who replies by itself, and a third feeds server messages to the client by hand to check
 * the lists between them. The steps wait for visible texts, since the answers come from a server.
 */
namespace Client.Tests.play;

[Collection("engine")]
public sealed class FriendsTests
{
    /// <summary>
    /// The number after the star counts from 0, and a bare star is the first line. On the first
    /// line stands an islander who has already asked, on the second the other player.
    /// </summary>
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
        // Leaving sooner could cut the request off before the server has confirmed it.
        game.Until("end of asking", () => game.Text("friend_list", Second + "/About") == "等待回音……");
        game.Press("friend_list", "Panel/Close");
        game.LeaveForAnotherAccount();

        Enter("ada");
        GoToFriends();
        game.Press("friend_list", Second + "/Accept");
        // The line now tells what a friend's line tells, so the request has been accepted on the
        // server.
        game.Until("friend", () => game.Text("friend_list", Second + "/About") == "守灯人 · 1级");
        game.Press("friend_list", Second + "/Talk");
        Say("<b>Ahoy");
        game.Press("chat", "Panel/Close");
        game.LeaveForAnotherAccount();

        Enter("bo");
        GoToFriends();
        // The mark shows that words came while this player was away; it has to be there before the
        // talk is opened.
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

        // Waits until the words are back in the list, so that the caller may leave. Any first line
        // ends the wait, so this holds only for a talk that was empty before.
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
        // The player's own words are on the first line, so the answer is the second. Its speaker's
        // name is a link.
        game.Until("answer", () => game.Text("chat", Second).StartsWith("<ahref=name>阿珠</a>", StringComparison.Ordinal));
        game.Press("chat", "Panel/Close");
        // An answer that was read in the open chat must leave no mark on the main screen.
        game.Until("island without news", () => !game.Shows("chat") && !game.IsShown("jaxo_mainui", "Foot/Chat/Mark"));
        game.Press("jaxo_mainui", "Foot/Chat");
        game.Press("chat", "Panel/Friends");
        game.Press("friend_list", First + "/Leave");
        game.Press("ConfirmDialog", "Panel/Continue");
        // Being able to ask again shows that the two are strangers once more.
        game.Until("end of the friendship", () => game.IsShown("friend_list", First + "/Ask"));
        Assert.Empty(game.Errors);
    }

    /// <summary>The server tells of friends, of those who ask and of strangers one after the other.</summary>
    [Fact]
    public void A_new_friend_is_listed_once_while_the_lists_come()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Chat");
        game.Press("chat", "Panel/Friends");
        game.Until("request", () => game.IsShown("friend_list", First + "/Accept"));
        game.Pass(0.5); // the server's own lists are here
        // Makes the first of those who ask a friend while the older list of requests still names
        // the same player. The next message empties that list, and the last one sends the
        // strangers again.
        Tell("25, 2, pb.encode('stFriendListLoadResult', { info = { { parentfield = Friends.asking[1] } } })");
        Tell("25, 4, pb.encode('stFriendRequestListLoadResult', { info = {} })");
        Tell("25, 71, pb.encode('stFriendRecommendS', { userinfo = Friends.strangers })");
        game.Until("friend", () => game.IsShown("friend_list", First + "/Talk"));
        Assert.Empty(game.Errors);

        void Tell(string message)
        {
            LuaManager.Instance!.luaState!.DoString($"local Friends = require('Jaxo/model/Friends')  CmdHandler.OnRecvCmd({message})");
            game.Pass(0.1);
            // Checked after each message, not just at the end, because a name could be doubled
            // between two of them. Two empty names would count as a repeat too, so the list needs
            // enough lines.
            var names = Enumerable.Range(0, 5).Select(i => game.Text("friend_list", $"Panel/Page/Lines/*{i}/Name")).ToList();
            Assert.Distinct(names);
        }
    }
}

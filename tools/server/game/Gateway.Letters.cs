/*
 * Shows a player their letters and answers two requests, one to open a letter and one to take its
 * gifts. Both find the letter by id, make a changed copy, pass on a role that holds it, and send
 * the new head before the answer itself. Title, text and gifts are looked up in LetterText.All by
 * Kind, so a stored letter carries only its numbers and times.
 */
using ProtoCmd;
using Server.players;
using Server.post;

namespace Server.game;

/// <summary>The letters of a player. What comes with one can be taken once.</summary>
internal sealed partial class Gateway
{
    private const uint New = 0, Read = 1, Taken = 2;
    private const uint Plain = 0, WithGifts = 1;

    private static void SendLetters(GameConnection connection, IReadOnlyList<Letter> letters)
    {
        var heads = new stUpdateMailUserCmd { size = (uint)letters.Count };
        heads.data.AddRange(letters.Select(HeadOf));
        connection.Send(heads);
    }

    private void OpenLetter(GameConnection connection, Player role, stOpenMailUserCmd request)
    {
        // Refused stands until a letter is found, so an unknown id is answered too.
        var answer = new stOpenMailResultUserCmd { mailID = request.mailID, result = (int)Refused };
        if (Find(role, request.mailID) is { } letter)
        {
            // Opening again keeps the time of the first reading.
            letter = letter with { ReadAt = letter.ReadAt ?? DateTime.UtcNow };
            players.Replace(With(role, letter));
            SendLetters(connection, [letter]);
            var text = LetterText.All[letter.Kind];
            (answer.result, answer.mail) = (0, new t_Mail { mailHead = HeadOf(letter), mailText = text.Text });
            answer.mail.mailAccessory.AddRange(text.Gifts.Select(gift => new t_MailAccessory { mailAccessoryID = gift.Id, mailAccessoryCount = (uint)gift.Count }));
        }
        connection.Send(answer);
    }

    private void TakeGifts(GameConnection connection, Player role, stGetAccessoryMailUserCmd request)
    {
        var answer = new stGetAccessoryMailResultUserCmd { mailID = request.mailID, result = Refused };
        // Unknown, already emptied and giftless letters all fail this one pattern and stay
        // refused.
        if (Find(role, request.mailID) is { TakenAt: null } letter && LetterText.All[letter.Kind].Gifts is { Length: > 0 } gifts)
        {
            letter = letter with { TakenAt = DateTime.UtcNow };
            // The mark and the gifts travel in one call, since Give receives the role with TakenAt
            // already set.
            Give(connection, With(role, letter), gifts);
            SendLetters(connection, [letter]);
            answer.result = 0;
        }
        connection.Send(answer);
    }

    private static Letter? Find(Player role, uint id) => role.Letters.FirstOrDefault(letter => letter.Id == id);

    private static Player With(Player role, Letter changed) => role with { Letters = [.. role.Letters.Select(letter => letter.Id == changed.Id ? changed : letter)] };

    /// <summary>
    /// Taken outranks Read: gifts taken from an unopened letter give status 2 with a mailReadTime
    /// of 0.
    /// </summary>
    private static t_MailHead HeadOf(Letter letter) => new()
    {
        mailId = (uint)letter.Kind,
        mailUId = letter.Id,
        mailType = LetterText.All[letter.Kind].Gifts.Length > 0 ? WithGifts : Plain,
        mailStatus = letter.TakenAt != null ? Taken : letter.ReadAt != null ? Read : New,
        mailGenerateTime = SecondsOf(letter.SentAt),
        mailReadTime = SecondsOf(letter.ReadAt),
        mailGotTime = SecondsOf(letter.TakenAt),
        mailTitle = LetterText.All[letter.Kind].Title,
    };

    private static uint SecondsOf(DateTime? time) => time is { } known ? (uint)new DateTimeOffset(known).ToUnixTimeSeconds() : 0;
}

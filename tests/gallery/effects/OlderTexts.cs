/*
 * Shows floating texts of the older kind, one button per style, from a small SQLite database that
 * is built anew on each run. Open makes the canvas and the camera manager, lets Fill write the
 * styles into the database, and hands a PopTextPlayer to its callback once OwnPackages has taken
 * in the object from Template. Show uses that callback to lay out the buttons, and PutAlone serves
 * the last of them without the player. The ids in the styles array tie everything together: they
 * are the keys of the table rows and what a click looks up.
 */
using System.Numerics;
using SQLiteWrapper;
using zub;
using zub.anim;
using zub.config;
using zub.view;

namespace Gallery.Effects;

/// <summary>Floating numbers as older scenes have them: each kind by a click, and a text that stands by itself.</summary>
public static class OlderTexts
{
    /// <summary>The looks, by number: what a button shows, and how the text moves.</summary>
    private static readonly (int Id, string Name, string Row)[] styles =
    [
        (1, "hit", "'1', '1', '-', 'n', '', '90', 40, 0.5, 1, 1, '60|20|40', ''"),
        (2, "critical", "'1', '2', 'BAO', 'n', '', '90', 40, 0.5, 0, 0, '', ''"),
        (3, "combo sideways", "'2', '1', '', 'n', '', '90', 40, 0.5, 0, 0, '', ''"),
        (4, "combo from above", "'2', '1', '', 'n', '', '90', 40, 0.5, 0, 0, '', ''"),
        (5, "cure", "'1', '4', '+', 'n', '', '90', 60, 0.8, 3, 0, '', '90|0.5|9'"),
        (6, "own side", "'1', '7', 'power ', 'n', '', '90', 60, 0.8, 2, 0, '', ''"),
        (7, "enemy's side", "'1', '8', 'power ', 'n', '', '90', 60, 0.8, 2, 0, '', ''"),
    ];

    /// <summary>A player of such texts in the middle of the screen, with the styles above.</summary>
    public static void Open(Action<PopTextPlayer> ready)
    {
        var canvas = Panel.Open();
        new SceneObject("cameras").Add<CameraManager>();
        // Comes before the packages, because Fill also opens the tables that a click reads its
        // style from.
        Fill(Path.Combine(Folders.Data, "older.db"));
        OwnPackages.Open([Template()], () => ready(Panel.Put<PopTextPlayer>(canvas.Transform, 0, 0, 750, 1334)));
    }

    [GalleryScene("older-texts")]
    private static void Show() => Open(player =>
    {
        // Open hands over only the player, so the canvas is found again as its parent.
        var canvas = player.Transform.Parent!;
        for (var i = 0; i < styles.Length; i++)
        {
            var (id, name, _) = styles[i];
            // Styles 3 and 4 have identical rows, so only the last argument tells them apart: 1
            // for id 3, 2 for every other.
            Offer(i, name, () => player.AddPopText("123456", player.Transform.Position, ConfigAsset.Instance.GetById<ColorTableConfig>(id), id == 3 ? 1 : 2));
        }
        Offer(styles.Length, "alone", () => PutAlone(canvas));

        void Offer(int i, string name, Action click)
        {
            // Three buttons to a row: number 4 stands in column 1 of row 1, at x = 15 + 242 = 257
            // and y = 1000 + 88 = 1088.
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + i % 3 * 242, 1000 + i / 3 * 88, 234, 80, ImageKind.Sliced);
            Panel.PutText(button.Transform, name, 0, 0, 234, 80, 26).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(click);
        }
    });

    private static void PutAlone(Transform canvas)
    {
        var place = new SceneObject("alone", canvas, rect: true);
        // Stays inactive until the fields are filled, so PopText first becomes active with its
        // label, times and scales in place.
        place.SetActive(false);
        var words = Panel.PutText(place.Transform, "灯火不灭", 0, 0, 300, 60, 44);
        words.Alignment = 4;
        var text = place.Add<PopText>();
        (text.curUseLabel, text.artFontStep1Tm, text.artFontStep2Tm, text.artFontStep3Tm, text.artFontStep4Tm) = (words, 0.12f, 0.12f, 0.5f, 0.3f);
        (text.artFontScaleMid, text.artFontScaleMax, text.artFontScaleMin, text.artFontSpeed3, text.artFontSpeed4) = (1, 1.8f, 0.6f, 40, 120);
        place.SetActive(true);
    }

    /// <summary>The labels of the first child belong to the kinds; behind them stand the prefix and the digits.</summary>
    private static SceneObject Template()
    {
        var root = new SceneObject("PopText", rect: true);
        // The template is also returned inactive; nothing here switches it on.
        root.SetActive(false);
        var labels = new SceneObject("labels", root.Transform, rect: true).Transform;
        for (var i = 0; i < 6; i++)
        {
            var words = Panel.PutText(labels, "", 0, 0, 400, 50, 36);
            words.Alignment = 4;
            words.Object.Rect!.anchoredPosition = Vector2.Zero;
        }
        // Created after the labels, and with the prefix before the digits, because the order of
        // the children carries meaning.
        var number = new SceneObject("number", root.Transform, rect: true).Transform;
        new SceneObject("prefix", number, rect: true);
        var text = root.Add<PopTextShow>();
        (text.putongPar, text.FontSize, text.FadeTime) = (new SceneObject("digits", number, rect: true).Transform, 44, 2);
        (text.pugongOffset, text.baojiOffset) = (-24, -24);
        return root;
    }

    private static void Fill(string path)
    {
        // Starts from an empty file, so the create statements and the fixed ids can't collide with
        // those of an earlier run. A missing file is no error for File.Delete.
        File.Delete(path);
        var file = new SQLiteBase(path, false);
        // Every table is created, though only ColorTableConfig gets rows here.
        foreach (var table in ConfigTables.All) file.ExecuteNonQuery(table.CreateStatement);
        foreach (var (id, _, row) in styles)
        {
            // The row goes into the statement as SQL text, so it needs its own quotes and exactly
            // twelve values in the order of the columns after id. Style 5 thus gets type '1', font
            // '4', front '+', upspeed 60, uptime 0.8 and mode 3.
            file.ExecuteNonQuery($"insert into ColorTableConfig(id, type, font, front, number, post, dir, upspeed, uptime, mode, random, radius, buildup) values({id}, {row})");
        }
        // The writing connection is closed before OwnTables opens the same path.
        file.CloseDatabase();
        OwnTables.Open(path);
    }
}

/*
 * Tests how texts and bundle paths follow the chosen language. The store holds a list of languages
 * and a table of numbered texts, and Translate writes a real database with a table for English and
 * one for German. ResUtil.Init has to finish before the Localization component and the labels are
 * made. The inner Shown then switches the language, runs two frames and joins the texts of four
 * labels.
 */
using Client.Tests.res;
using Engine;
using Qelix;
using SQLiteWrapper;
using zub;

namespace Client.Tests.ui;

[Collection("engine")]
public sealed class LanguageTests
{
    /// <summary>The first language has no table of its own, as the one in which everything is written.</summary>
    [Fact]
    public void Another_language_changes_its_own_texts_and_leaves_all_others()
    {
        using var store = new Store(
            ("db/editorsetting.qpk", [], () => AssetEntry.Data("PathMapAsset", new PathMap
            {
                Objs = [new() { Bundle = "list.qpk", Keys = ["languages.txt"] }, new() { Bundle = "numbered.qpk", Keys = ["mox_chinese.txt"] }, new() { Bundle = "main/words.qpk", Keys = ["language.db"] }],
            })),
            ("list.qpk", [], () => Store.Text("languages", "中文\r\nEnglish|en\r\n\r\nDeutsch|de\r\n")),
            ("numbered.qpk", [], () => Store.Text("mox_chinese", "12|灯|lamp|Lampe\r\nno number|x\r\n13|海")),
            ("words.qpk", [], () => Store.Text("words", "")));
        Translate(store.Loader.getRealPath("main/words.qpk"));
        var isKnown = false;
        ResUtil.Init(() => isKnown = true);
        Store.Until(() => isKnown);

        new SceneObject("localization").Add<Localization>();
        // Its key is no number, so there is no text to expect; it just has to wake without an
        // exception.
        Wake(Numbered("of no number"));
        var numbered = Wake(Numbered("12"));
        var asleep = Numbered("12");
        var (greeting, gold, unknown) = (Label("lang_hello"), Label("lang_hello"), Label("lang_missing"));
        foreach (var label in (UiText[])[greeting, gold, unknown]) label.Object.Add<UILocalizeDynamicText>();

        // An unknown language falls back to the first one, in which the lang_ keys stay as they
        // were written.
        Assert.Equal("灯 lang_hello lang_hello lang_missing", Shown("none of them"));
        Assert.Equal("lamp Hello Hello lang_missing", Shown("English"));
        // At once, as it is drawn in this frame.
        Assert.Equal("lamp", Wake(asleep).text);
        // In English, 13 is a known number without a translation and gives an empty text, while 14
        // is unknown and gives null.
        Assert.Equal(("", null), (Localization.GetByKey(13), Localization.GetByKey(14)));
        gold.text = "12";
        // Gold was given a text of its own after its key. It keeps this "12" in the languages that
        // follow, and the number is not looked up as if it were a key.
        Assert.Equal("Lampe Hallo 12 lang_missing", Shown("Deutsch"));
        Assert.Equal("uinew_de/a.qpk", Localization.FormatBundleName("uinew/a.qpk", Localization.FileType.Image));
        Assert.Equal("灯 lang_hello 12 lang_missing", Shown("中文"));
        Assert.Equal("uinew/a.qpk", Localization.FormatBundleName("uinew/a.qpk", Localization.FileType.Image));

        string Shown(string language)
        {
            Localization.SetLanguage(language);
            Runner.Ticks(2);
            return string.Join(' ', numbered.text, greeting.text, gold.text, unknown.text);
        }
    }

    private static UiText Label(string text)
    {
        var label = new SceneObject("label", rect: true).Add<UiText>();
        label.text = text;
        return label;
    }

    /// <summary>In a part of a dialog that nobody has seen yet.</summary>
    private static UiText Numbered(string number)
    {
        var label = Label("");
        // The label is switched off before the component is added, so that the component has its
        // key by the time it first wakes.
        label.Object.SetActive(false);
        label.Object.Add<UILocalizeStaticText>().key = number;
        return label;
    }

    private static UiText Wake(UiText label)
    {
        label.Object.SetActive(true);
        return label;
    }

    private static void Translate(string path)
    {
        // A file left by an earlier run would make "create table" fail. Deleting one that does not
        // exist is no error.
        File.Delete(path);
        var words = new SQLiteBase(path, false);
        words.ExecuteNonQuery("create table en(key text, val text); insert into en values('lang_hello', 'Hello'); create table de(key text, val text); insert into de values('lang_hello', 'Hallo')");
        words.CloseDatabase();
    }
}

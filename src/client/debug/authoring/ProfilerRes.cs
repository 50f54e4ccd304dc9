/*
 * Adds up the packages that scripts ask for and turns them into a size estimate and a saved list.
 * While the matching LuaUtil switch is on, logRes and logUi pass what the loader reports to Count,
 * which keeps each package once in dic and sends the new text to listeners. WhenStarted makes the
 * frame rate display pressable; a press runs onStop, which builds the list from dic and hands it
 * to onSave.
 */
using System.Globalization;
using Engine;
using Teskor;
using zub;
using zub.evt;
using zub.res;
using zub.util;
using zub.view;

/// <summary>Collects the packages that a small first download needs. A tap on the frame rate writes their list into a file.</summary>
[Stored("ProfilerRes")]
public sealed class ProfilerRes : Component
{
    private const string m_runlogFileName = "restype_{0}.txt";
    private const float Megabyte = 1048576;

    /// <summary>Megabytes of the application itself.</summary>
    private const float ProgramSize = 30;

    private readonly Dictionary<string, resinfo> dic = [];
    /// <summary>
    /// Bytes of all packages in dic; Count changes both together.
    /// </summary>
    private float size;

    public static ProfilerRes? instance { get; private set; }

    [Stored] public FPS? _fps { get; set; }

    /// <summary>The last report of the sizes.</summary>
    public string abInfo { get; private set; } = "";

    /// <summary>Counts a resource package with all that it needs, while scripts ask for it.</summary>
    public void logRes(string abName)
    {
        if (LuaUtil.SMALL_PACKAGE_RES) Count(AssetLoader2.Instance!.checkResABInfo(abName));
    }

    public void logUi(string abName)
    {
        if (LuaUtil.SMALL_PACKAGE_UI) Count(AssetLoader2.Instance!.checkUiABInfo(abName));
    }

    public void onStop()
    {
        var kind = LuaUtil.SMALL_PACKAGE_RES ? "res" : "ui";
        // The kind's own line comes first, such as "res/res", a tab and 4; then each package
        // follows with its type as a number.
        onSave(string.Concat(dic.Select(package => $"{kind}/{package.Key}\t{(int)package.Value.vdata.tp}{Environment.NewLine}").Prepend($"{kind}/{kind}\t4{Environment.NewLine}")));
    }

    public void onSave(string recordText)
    {
        var folder = FileUtilNew.GetPersisitPath() + "/outResSize/";
        // The name holds only the day, so a later save on the same day overwrites the earlier one.
        var path = folder + string.Format(CultureInfo.InvariantCulture, m_runlogFileName, DateTime.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture));
        Directory.CreateDirectory(folder);
        File.WriteAllText(path, recordText);
        MessageBox.ShowOK("导出成功 查看 " + path, null);
    }

    protected override void WhenCreated() => instance = this;

    protected override void WhenStarted()
    {
        // A raycaster already there ends the setup, so no second button is added.
        if (_fps == null || _fps.Object.Get<UiRaycaster>() != null) return;
        if (_fps.Object.Get<UiText>() is { } text) text.TakesPointer = true;
        _fps.Object.Add<Button>().Clicked.Add(onStop);
        _fps.Object.Add<UiRaycaster>();
    }

    protected override void WhenDestroyed()
    {
        // Another instance may have taken the place since; it must stay registered.
        if (instance == this) instance = null;
    }

    private void Count(Dictionary<string, resinfo> packages)
    {
        foreach (var (name, package) in packages)
        {
            // Packages needed by several others come again and again; TryAdd lets each add its
            // length once.
            if (dic.TryAdd(name, package)) size += package.vdata.len;
        }
        var ui = AssetLoader2.Instance!.uiSize();
        // With 50 MB counted and 10 MB of interface, the last figure is 50 + 10 + 30 = 90.00 MB.
        abInfo = string.Create(CultureInfo.InvariantCulture,
            $"当前资源包体大小：{size / Megabyte:F2}MB \n UI资源{ui / Megabyte:F2} MB \n 预计出包大小{(size + ui) / Megabyte + ProgramSize:F2} MB");
        Messenger.Tell(UILayerEvent.SHOW_SMALL_PACKAGE_INFO, abInfo);
    }
}

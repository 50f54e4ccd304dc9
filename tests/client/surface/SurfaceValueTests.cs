/*
 * Checks what scripts get from the members they reach through U: which names exist, what values
 * come back, how errors are reported and what is left in settings and files. Most tests put a Lua
 * expression into Run, which gives the results as one text, or into Failure, which gives the error
 * message. The tests of logging instead hook LoggerHelper.OnLog and match the captured entry
 * against a pattern. The last tests look past the script at Settings and at the files below
 * Folders.Data.
 */
using Engine;
using zub;
using zub.game.evt;
using zub.res;
using zub.util;

namespace Client.Tests.surface;

/// <summary>Texts, numbers, files and facts, as scripts get them, and which names they see at all.</summary>
public sealed class SurfaceValueTests : ScriptSurface
{
    /// <summary>
    /// Names stand between white space, so line breaks and indentation do not matter, but spelling
    /// does: a name has to be written here exactly as scripts use it, odd ones such as
    /// GetatewayIsOpening included.
    /// </summary>
    private const string Visible = """
        SetLocalPosition SetLocalScale SetLocalRotation SetLocalEulerAngles SetPosition SetRotation SetEulerAngles
        SetAnchoredPosition3D SetAnchoredPosition SetSizeDelta SetAnchorMin SetAnchorMax GetLocalPosition GetPosition
        GetLocalScale GetLocalRotation GetLocalEulerAngles GetRotation GetEulerAngles GetAnchoredPosition3D
        GetAnchoredPosition GetSizeDelta GetAnchorMin GetAnchorMax SetActive SetParentActive Set2ParentActive SetChildActive
        Child Peer ClearChild GetOrCreate AddComponent CheckIsNull InverseTransformPoint Model3dToUIPosition
        GetModel3dToUIPosition GetItemScreenPosition GetHitPoint GetAngle GetBezierPoint CalculateBezier AddClick
        AddButtonClick ImitateClick PassBeginDrag AddUIClickInterceptClick SetClickArea SetPolygonArea SetTouchPosActive
        SetTouchPosPause SetGray GrayUI RemoveUIGray DisableButton EnabButton SetButtonAnimation SetGradient SetOutlineColor
        SetColdMask SetTextAnchor SetTextLineNum PrepareFont GetTextUILineInfo GetTextLastPos GetPreferredWidthAndHeight
        GetPreferredSize RefreshRectTransform RebuildRectTransform SetClickForHref SetMaterial CreateMaterial
        SetRendererQueue HideModelShadow PlayUIShowAnimation PlayUIHideAnimation GetUIShowAniDuration CheckGameobjectHasTween
        StopZintel ImgDoFadeLoop ImgDOColor TxtDOColor ZintelTo KillTweener KillSequence EnablePopTextBlockSetting
        ShowUIPopText ContinueEff HideEff SetBloodRootLayer showDemo SMALL_PACKAGE_UI DEBUG_LUA CanTween CallMethod
        CallMethodArr SendCmd ReceiveLuaMsg Log LogWarning LogError CombatLog InitCombatLog AddLuaPath RemoveLuaPath
        SearchLuaPath LuaPath GetRealPath LuaWrapPath CheckEnvironment ReadFile GetbytesForStreamingAssets GetRelativePath
        AppContentPath GetFileText NetAvailable IsWifi GetPlatForm isApplePlatform GetPhoneTopOff GetPhoneBottomOff
        GetNotchHeight SetFrameRate GetVersion GetAppVersion GetCpuInfo getSubGameID GetCDNUrl GetBenchmark SetBenchmark
        Vibrate reportBIData BeginSample EndSample GetatewayIsOpening SdkLoginUin getBIChannnel SdkIsLogined
        SDKEventReportType WXSDKGetSceneIds WXSDKShare WXSDKGetGameClubDatas WXGetGameClubBtn WXCloseGameClubBtn
        WXSDKUploadPhoto WXSDKGetUseInfo WXSDKCloseUseBtn SetInt SetString RemoveData readFileInfo writeFileInfo CreateDir
        RepairResources GetKey GetInt GetString HasKey GetVideoPlayerUrl ClearMemory UnloadUnusedRes SysGCC UnloadAsset md5
        HashToMD5Hex md5file Encode Decode Int Long Float Random Uid LuaTableToDictionary IsNumeric IsNumber MatchNameStr
        NoBreakSpace DisposeEmoji ChatMatchEmoji GetTime SetImage SetImageSyn SetSpriteRenderer SetRawImage SetRawImageSyn
        SetNewMaterial ClearCathHttpImg LoadAsset LoadPrefab CreateItem LuaCreateItem DisposeItem createPanel
        """;

    /// <summary>
    /// Names for which a script must get nil; GetDateTime is also called in a case further down,
    /// where the error has to name it.
    /// </summary>
    private const string Hidden = """
        GetDateTime isLogin isMain isFight SMALL_PACKAGE_RES luaPaths CheckRuntimeFile Add Get GetComponentInParent
        GetComponentInSelfOrParent _popTxt acFileName mShadowNoPropertyBlock
        """;

    [Fact]
    public void Scripts_see_what_they_were_promised_and_nothing_else()
    {
        State.Set("visible", Visible);
        State.Set("hidden", Hidden);
        // Compares with nil instead of testing for truth, so that a member whose value is false
        // still counts as visible. Offending names are collected and not raised, so one failed run
        // lists them together.
        State.DoString("""
            for name in visible:gmatch('%S+') do if U[name] == nil then add('lacks', name) end end
            for name in hidden:gmatch('%S+') do if U[name] ~= nil then add('shows', name) end end
            """);
        Assert.Equal("", Log);
    }

    /// <summary>
    /// Int rounds halves to the even neighbour: 2.5 gives 2, 3.5 gives 4 and -2.5 gives -2. Float
    /// keeps two decimals of the stored number: 1.005 is held as slightly less and becomes 1, 2.345
    /// as slightly more and becomes 2.35. The encoded text has two characters of three UTF-8 bytes
    /// and a zero byte, seven bytes in all, which make twelve Base64 characters; the zero must
    /// survive the way back. The bytes 194 and 160 are the UTF-8 form of the no-break space.
    /// IsNumeric takes full-width digits, IsNumber does not.
    /// </summary>
    [Theory]
    [InlineData("U.md5(''), U.HashToMD5Hex('灯')", "d41d8cd98f00b204e9800998ecf8427e 7ccb13782a11837296a1789558c80a57")]
    [InlineData("U.Encode('灯屿\\0'), U.Decode(U.Encode('灯屿\\0')) == '灯屿\\0'", "54Gv5bG/AA== true")]
    [InlineData("U.Int(2.5), U.Int(3.5), U.Int(-2.5), U.Int('12'), U.Int(nil), U.Long('5000000000')", "2 4 -2 12 0 5000000000")]
    [InlineData("U.Float(1.005), U.Float(2.345), U.Float('1.239')", "1 2.35 1.24")]
    [InlineData("U.Random(3, 4), U.Random(0.5, 0.5)", "3 0.5")]
    [InlineData("U.Uid('a_b_7'), U.Uid('7')", "7 7")]
    [InlineData("U.IsNumeric(''), U.IsNumeric(nil), U.IsNumeric('12'), U.IsNumeric('１２'), U.IsNumber(''), U.IsNumber('１２')", "false false true true true false")]
    [InlineData("U.MatchNameStr('灯塔7', ''), U.MatchNameStr('a_b', nil), U.MatchNameStr('a b', ''), U.MatchNameStr('', ''), U.MatchNameStr('x9', '[0-9]')", "true false false true true")]
    [InlineData("U.NoBreakSpace('a b') == 'a\\194\\160b', U.DisposeEmoji('a😀b'), U.ChatMatchEmoji('a😀☀b'), U.ChatMatchEmoji('ab')", "true ab true false ab")]
    [InlineData("U.GetPlatForm(), U.IsWifi, U.NetAvailable, U.GetPhoneTopOff(), U.GetPhoneBottomOff(), U.GetBenchmark(U.SetBenchmark(1))", "other true true 0 0 2")]
    [InlineData("U.GetInt('none'), U.GetString('none') == '', U.HasKey('none'), U.GetKey('a')", "0 true false test_a")]
    [InlineData("U.WXSDKUploadPhoto(), U.WXSDKGetSceneIds() == '', type(U.GetatewayIsOpening())", "true true boolean")]
    [InlineData("U.SearchLuaPath('x.lua'), U.CheckEnvironment(), U.GetbytesForStreamingAssets('jar://../../x')", "x.lua true nil")]
    public void Every_value_is_as_promised(string call, string answer) => Assert.Equal(answer, Run(call));

    /// <summary>
    /// 3e9 lies above 2147483647, the largest 32-bit integer. The table holds the number 1 and the
    /// text '1' as separate keys, which become the same key once both are text.
    /// </summary>
    [Theory]
    [InlineData("U.Decode('?')", "")]
    [InlineData("U.Int('x')", "")]
    [InlineData("U.Int(3e9)", "")]
    [InlineData("U.md5file('none')", "md5file() fail, error:")]
    [InlineData("U.ReadFile('lua/none.lua')", "lua/none.lua")]
    [InlineData("U.LuaTableToDictionary({ 'a', ['1'] = 'b' })", "")]
    [InlineData("U.GetDateTime(0)", "GetDateTime")]
    public void Bad_values_are_errors_of_the_script(string call, string reason)
    {
        var failure = Failure(call);
        // Failure answers "no error" when a call goes through, so this line demands that the
        // script really failed, whatever its message says.
        Assert.NotEqual("no error", failure);
        Assert.Contains(reason, failure);
    }

    /// <summary>
    /// In the second case misspelt is a global that was not set, hence nil, which is what a typing
    /// error in a script looks like to AddListener. The texts are put into a regular expression, so
    /// they may hold patterns such as [^\n]*.
    /// </summary>
    [Theory]
    [InlineData("U.LogError('no wind')", "no wind")]
    [InlineData("Teskor.LuaMessenger.AddListener('wind', misspelt)", "handler is null,eventType:wind")]
    [InlineData("Teskor.LuaMessenger.Broadcast('wind', 1, 2)", "broadcast error eventType:wind[^\n]*wind takes 1 arguments, got 2")]
    public void An_error_that_is_logged_for_a_script_names_its_line(string call, string text)
    {
        var entry = "";
        LoggerHelper.OnLog = (line, _) => entry = line;
        // A listener with one argument has to exist, or the broadcast with two would have nothing
        // to disagree with.
        Messenger.AddListener<int>("wind", static _ => { });
        // The call stands on the second line of the chunk, inside land, which is why the pattern
        // looks for chunk:2 and that function name.
        State.DoString($"local function land()\n  {call}\nend\nland()");
        LoggerHelper.OnLog = null;
        // The class [^§] also matches line breaks, so the pattern can run across several lines of
        // the traceback, where a plain dot would stop.
        Assert.Matches($@"\[ERROR\]: {text}\n[^§]*chunk:2: in function 'land'", entry);
    }

    [Theory]
    [InlineData("error('no wind')", "no wind")]
    [InlineData("U.SendCmd(nil)", "bad argument")]
    public void A_failed_call_of_a_script_is_logged_with_the_calls_that_led_there_once(string call, string text)
    {
        var entry = "";
        // The error is caught before the hook is set, so entry holds only what Except writes.
        var failure = Assert.Throws<LuaError>(() => State.DoString($"local function land()\n  {call}\nend\nland()"));
        LoggerHelper.OnLog = (line, _) => entry = line;
        LoggerHelper.Except(failure);
        LoggerHelper.OnLog = null;
        Assert.Matches($@"\[EXCEPT\]: chunk:2: {text}[^\n]*\nstack traceback:\n[^§]*chunk:2: in function 'land'", entry);
        // Splitting at a text that occurs once gives two parts; a third would mean that the
        // traceback was written twice.
        Assert.Equal(2, entry.Split("stack traceback:").Length);
    }

    [Fact]
    public void Settings_of_scripts_are_kept_apart()
    {
        State.DoString("U.SetInt('count', 7)  U.SetString('name', '灯')  U.SetString('gone', 'x')  U.RemoveData('gone')");
        // Scripts write count, but the value lies under test_count, with the same prefix that
        // GetKey shows above; HasKey is asked with the bare name because it goes through the
        // script's side.
        Assert.Equal((7, "灯", false), (Settings.Int("test_count"), Settings.Text("test_name"), U("HasKey('gone')") == "true"));
    }

    /// <summary>
    /// The keys consist of ADVERT, account name, zone and picture, so account and zone must be set
    /// before the script runs. Writing sun twice leaves one entry in the file. Afterwards the value
    /// of sun has gone from 1 to 0, and moon, which had no setting, has one.
    /// </summary>
    [Fact]
    public void Pictures_of_activities_are_noted_once_and_shown_again_on_request()
    {
        Settings.Set("USER_ACCNAME", "keeper");
        Settings.Set("USER_ZONE", "1");
        Settings.Set("ADVERT_keeper_1_sun", 1);
        State.DoString("U.writeFileInfo('sun')  U.writeFileInfo('moon')  U.writeFileInfo('sun')  U.readFileInfo()");
        Assert.Equal("sun,moon,", File.ReadAllText(Folders.Data + "/Activity/ImageNams.txt"));
        Assert.Equal((0, true), (Settings.Int("ADVERT_keeper_1_sun", 1), Settings.Has("ADVERT_keeper_1_moon")));
    }

    /// <summary>
    /// A good name gives back the full path of the new folder. The name '../escaped' would land
    /// beside the data folder, and the disk is checked as well because a returned value does not
    /// prove that nothing was made.
    /// </summary>
    [Fact]
    public void Folders_are_made_only_below_the_players_own()
    {
        Assert.Equal(Folders.Data + "/a/b", U("CreateDir('a/b')"));
        Assert.True(Directory.Exists(Folders.Data + "/a/b"));
        Assert.Equal("", U("CreateDir('../escaped')"));
        Assert.False(Directory.Exists(Folders.Data + "/../escaped"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_repair_forgets_the_lists_and_restarts_also_with_a_broken_table(bool isBroken)
    {
        var restarts = 0;
        // Counts only broadcasts that carry true, so a switch without logout would leave the count
        // at zero.
        Messenger.AddListener<bool>(UIEventType.SWITCH_ACCOUT, logout => restarts += logout ? 1 : 0);
        var table = Folders.Data + "/ver.ini";
        File.Delete(table);
        // The braceless using closes the table before it is overwritten or repaired; the deletion
        // above makes it start without old rows.
        using (var lists = new VersionTable(table)) lists.updateVerDb(new VerData { id = "a" });
        if (isBroken) File.WriteAllText(table, "no database at all, but long enough to be read as one");
        File.WriteAllText(Folders.Data + "/ver_res.info", "1");

        State.DoString("U.RepairResources()");
        // Both cases expect the same: one restart, and neither the resource list nor the table
        // left on disk, so an unreadable table must not stop the repair halfway.
        Assert.Equal((1, false, false), (restarts, File.Exists(Folders.Data + "/ver_res.info"), File.Exists(table)));
    }

    /// <summary>
    /// Puts the prefix in front, so U("HasKey('gone')") runs the script U.HasKey('gone'). Inside
    /// the script texts, U is the Lua name and not this method.
    /// </summary>
    private string U(string call) => Run("U." + call);
}

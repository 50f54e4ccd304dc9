using Engine;

/// <summary>Lets day and night come over the main scene, by the player's clock or as the player wants it.</summary>
public sealed class MainSceneLight : Component
{
    private const int Auto = 0, Sun = 1, Night = 2;
    private const int DaySeconds = 86400;

    /// <summary>The ground, whose lightmap is the second of those that change.</summary>
    private const string Ground = "Build/SM_main02_ground";

    public Light? sceneLight;

    /// <summary>In the order of their beginnings; the last one lasts over midnight.</summary>
    public MainSceneLightSetting[] settingList = [];

    private int mLightIndex;
    private double mNextDisTime;

    /// <summary>Whether sky and fog still wait for the scene to be shown.</summary>
    private bool mIsChange;

    private int mChangeLightIndex;

    /// <summary>What the player wants, for all scenes to come: by the clock, sun or night.</summary>
    public static int LightType { get; private set; }

    internal TimeProvider Time { get; set; } = TimeProvider.System;

    public void SetSun() => Fix(Sun, 0);

    public void SetNight() => Fix(Night, 1);

    public void SetAuto()
    {
        LightType = Auto;
        if (settingList.Length == 0) return;
        var now = SecondsOfDay();
        var present = Array.FindLastIndex(settingList, setting => setting.startTime <= now);
        Begin(present >= 0 ? present : settingList.Length - 1);
    }

    /// <summary>Shows one time of the day.</summary>
    public void SetLighting(int index)
    {
        mIsChange = false;
        if ((uint)index >= (uint)settingList.Length) return;
        ref readonly var setting = ref settingList[index];
        if (sceneLight.Alive())
        {
            sceneLight.Transform.LocalEuler = setting.lightRot;
            (sceneLight.Color, sceneLight.Intensity) = (setting.lightColor, setting.lightIntensity);
        }
        if (Object.ActiveInTree) ShowSky(setting);
        else (mIsChange, mChangeLightIndex) = (true, index);
        ShowLightmaps(setting.lightMapList ?? []);
        for (var i = 0; i < settingList.Length; i++)
        {
            if (i != index) ShowParts(settingList[i], false);
        }
        ShowParts(setting, true);
    }

    protected override void EachFrame()
    {
        if (LightType == Auto && settingList.Length > 0)
        {
            mNextDisTime -= Clock.RealStep;
            if (mNextDisTime < 0) Begin(mLightIndex);
        }
        if (mIsChange) SetLighting(mChangeLightIndex);
    }

    private static void ShowSky(in MainSceneLightSetting setting)
    {
        if (SceneLook.Sky is { } sky && sky.Alive())
        {
            sky.Set("_Tex", setting.skyBoxTex);
            sky.Set("_Ratation", setting.skyRatation);
        }
        SceneLook.FogColor = setting.fogColor;
    }

    private static void ShowParts(in MainSceneLightSetting setting, bool isShown)
    {
        if (setting.mainEffect.Alive()) setting.mainEffect.SetActive(isShown);
        foreach (var part in setting.refrectionObjs ?? [])
        {
            if (part.Alive()) part.SetActive(isShown);
        }
    }

    private void ShowLightmaps(Texture[] maps)
    {
        if (maps.Length == 0 || Transform.Find(Ground)?.Object.Get<MeshRenderer>() is not { } ground) return;
        var all = SceneLook.Lightmaps.ToArray();
        for (var i = 0; i < maps.Length; i++)
        {
            var place = ground.LightmapIndex - 1 + i;
            if ((uint)place < (uint)all.Length) all[place] = maps[i];
        }
        SceneLook.Lightmaps = all;
    }

    private void Fix(int type, int index)
    {
        (LightType, mLightIndex) = (type, index);
        SetLighting(index);
    }

    /// <summary>Shows a time of the day and waits for the next one.</summary>
    private void Begin(int index)
    {
        SetLighting(index);
        mLightIndex = (index + 1) % settingList.Length;
        var wait = settingList[mLightIndex].startTime - SecondsOfDay();
        mNextDisTime = wait < 0 ? wait + DaySeconds : wait;
    }

    private int SecondsOfDay() => (int)Time.GetLocalNow().TimeOfDay.TotalSeconds;
}

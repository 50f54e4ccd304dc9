using Engine;

/// <summary>Lets day and night come over the main scene, by the player's clock or as the player wants it.</summary>
public sealed class MainSceneLight : Component
{
    private const int Auto = 0, Sun = 1, Night = 2;

    /// <summary>The ground, whose lightmap is the second of those that change.</summary>
    private const string Ground = "Build/SM_main02_ground";

    public Light? sceneLight;

    /// <summary>In the order of their beginnings; the last one lasts over midnight.</summary>
    public MainSceneLightSetting[] settingList = [];

    /// <summary>The time of the day that was due last; none after the scene was hidden, as others have had sky and fog meanwhile.</summary>
    private int mLightIndex = -1;

    /// <summary>What the player wants, for all scenes to come: by the clock, sun or night.</summary>
    public static int LightType { get; private set; }

    internal TimeProvider Time { get; set; } = TimeProvider.System;

    public void SetSun() => Want(Sun);

    public void SetNight() => Want(Night);

    public void SetAuto() => Want(Auto);

    /// <summary>Shows one time of the day.</summary>
    public void SetLighting(int index)
    {
        if ((uint)index >= (uint)settingList.Length) return;
        ref readonly var setting = ref settingList[index];
        if (sceneLight.Alive())
        {
            sceneLight.Transform.LocalEuler = setting.lightRot;
            (sceneLight.Color, sceneLight.Intensity) = (setting.lightColor, setting.lightIntensity);
        }
        if (Object.ActiveInTree)
        {
            ShowSky(setting);
            ShowLightmaps(setting.lightMapList ?? []);
        }
        for (var i = 0; i < settingList.Length; i++)
        {
            if (i != index) ShowParts(settingList[i], false);
        }
        ShowParts(setting, true);
    }

    protected override void WhenEnabled() => mLightIndex = -1;

    protected override void EachFrame()
    {
        var due = LightType == Auto ? ByTheClock() : LightType - 1;
        if (due == mLightIndex) return;
        mLightIndex = due;
        SetLighting(due);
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

    private void Want(int type)
    {
        (LightType, mLightIndex) = (type, -1);
        EachFrame();
    }

    private int ByTheClock()
    {
        var now = Time.GetLocalNow().TimeOfDay.TotalSeconds;
        var present = settingList.Length - 1;
        while (present >= 0 && settingList[present].startTime > now) present--;
        return present >= 0 ? present : settingList.Length - 1;
    }
}

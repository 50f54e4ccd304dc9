using zub.anim;
using zub.battlescene;
using zub.model;

namespace zub.game.service;

/// <summary>Begins a battle whenever scripts ask for one.</summary>
public sealed class BattleController
{
    public IDataRepository? dataRepo { get; set; }

    public IBattleScene? mainScene { get; set; }

    public PopTextAnimationPlayer? popTextPlayer { get; set; }

    public void onStartScene(CampaignSceneInfo campaignSceneInfo)
    {
    }
}

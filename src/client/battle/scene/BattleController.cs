using Engine;
using zub.anim;
using zub.battlescene;
using zub.evt;
using zub.game.evt;
using zub.model;
using zub.util;

namespace zub.game.service;

/// <summary>Begins a battle whenever scripts ask for one. Its scene stays from battle to battle.</summary>
public sealed class BattleController
{
    private readonly SceneObject m_objMainScene;

    public BattleController()
    {
        if (SceneObject.Find("mainScene") is { } known) m_objMainScene = known;
        else GameObjectUtil.AddToNoDestroy(m_objMainScene = new SceneObject("mainScene"));
        Messenger.AddListener<CampaignSceneInfo>(SceneEventType.START_SCENE, onStartScene);
        // Scripts raise these for each other, and an event without a native listener reaches nobody.
        Messenger.AddListener<SceneInfo>(UILayerEvent.ENTER_DUP, static _ => { });
        Messenger.AddListener<SceneInfo>(SceneEventType.ENTER_BATTLE_SCENE, static _ => { });
    }

    [Inject]
    public IDataRepository? dataRepo { get; set; }

    public IBattleScene? mainScene { get; private set; }

    public PopTextAnimationPlayer? popTextPlayer { get; set; }

    public void onStartScene(CampaignSceneInfo campaignSceneInfo)
    {
        mainScene = m_objMainScene.Get<IBattleScene>() ?? m_objMainScene.Add<PVEScene>();
        mainScene.StartScene(campaignSceneInfo, popTextPlayer, dataRepo);
    }
}

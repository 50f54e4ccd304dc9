namespace zub.game.model;

/// <summary>Names of dialogs, as the events that show and hide them use them.</summary>
public static class WindowName
{
    public static readonly string HERO_LIST_VIEW = "HeroListView";
    public static readonly string HERO_VIEW = "HeroView";
    public static readonly string EQUIP_TIPS_PANEL = "EquipTipsPanel";
    public static readonly string EQUIP_GET_PANEL = "EquipGetPanel";
    public static readonly string EQUIP_FORGE = "ForgeEquipPanel";
    public static readonly string TASK_VIEW = "Task";
    public static readonly string TASK_REWARD_VIEW = "TaskReward";
    public static readonly string DUP_MAIN = "BattleCopyMain";
    public static readonly string SELECT_HERO = "SelectHero";
    public static readonly string HERO_SUMMON = "HeroSummon";
    public static readonly string BATTLE_MAIN_PANEL = "fuben/BattleCopyFightMain";
    public static readonly string BATTLE_WIN_PANEL = "fuben/BattleWinView";
    public static readonly string BATTLE_LOSE_PANEL = "fuben/BattleLoseView";
    public static readonly string BATTLE_DATA_PANEL = "fuben/BattleDataPanel";
    public static readonly string HERO_UPGRADE_VEIW = "HeroUpgradeView";
    public static readonly string MAIL_BOX_PANEL = "youjian/MailView";
    public static readonly string FRIEND_PANEL = "haoyou/FriendView";
    public static readonly string BAG_PANEL = "BagPanel";
    public static readonly string EQUIP_COMPOUND_PANEL = "EquipCompoundPanel";
    public static readonly string NORMAL_COMPOUND_PANEL = "NormalCompoundPanel";
    public static readonly string ITEM_SALE_PANEL = "ItemSalePanel";
    public static readonly string ITEM_SOURCE_PANEL = "ItemSourcePanel";
    public static readonly string ACTIVITY_VIEW = "ActivityView";
    public static readonly string SEVENAWARD_VIEW = "SevenAwardView";
    public static readonly string SHOP_VIEW = "ShopUI";
    public static readonly string SHOP_GOODSINFO = "GoodsInfoUI";
    public static readonly string TAVERN_HEROALTAR = "TavernHeroAltar";
    public static readonly string TAVERN_SOULBOX = "TavernSoulBox";
    public const string AEANA_PANEL = "ArenaView";
    public const string ARENA_VIDEORESULT_PANEL = "jingjichang/ArenaVideoResult";
    public static readonly string ARENA_SHOP_PANEL = "arena/ArenaShop";
    public static readonly string DIXIACHENG = "dixiacheng/UnderGroundCity";
    public static readonly string FORTTEST = "yaosai/FortressMainUi";
    public static readonly string GUILD_MAIN = "gonghui/GuildMainUiPanel";
    public static readonly string DUP_LOADING = "denglujiemian/Loading";
    public static readonly string GUIDE_PAGE = "duihua/GuideSteps";
    public static readonly string JAXO_LOADING_CTRL = "Jaxo/ctrl/denglujiemian/LoadingCtrl";
}

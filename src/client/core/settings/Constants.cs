namespace zub.util;

/// <summary>Fixed numbers and texts of maps, interface, links, messages and activities.</summary>
public static class Constants
{
    // Map and rendering
    public const int UnitPixel = 256;
    public const int MapBlockPixel = 256;
    public const float MapBlockSize = 1f;
    public const int MapGridWidth = 25;
    public const int MapGridHeight = 25;
    public const float GRID_SIZE = 0.09765625f;
    public const int RQGameObject = 3000;
    public const int RQMap = 1;
    public const int RQBack = 0;
    public const float LAYER_GAP = 0.001f;
    public const float SubMapMoveRatio = 0.1f;
    public const float SubMapSizeRatio = 0.25f;
    public const int SMALL_MAP_MAX_WIDTH = 610;
    public const int SMALL_MAP_MAX_HEIGHT = 415;

    // Interface and items
    public const int MAX_PANEL_ITEM = 8;
    public const float DYING_PERCENT = 0.25f;
    public const float TOP_PERCENT = 0.6f;
    public const int RANK_PAGE_NUM = 7;
    public const int ENHANCE_MIN_QUALITY = 1;
    public const int WASH_QUALITY = 3;
    public const int UPGRADE_QUALITY = 1;
    public const int MAX_EQUIP_QUALITY = 5;
    public const int ENHANCE_LEVEL = 20;
    public const int EMBED_PLAYER_EQUIP_START = 0;
    public const int EMBED_PLAYER_EQUIP_END = 10;
    public const int EMBED_PET_EQUIP_START = 14;
    public const int EMBED_PET_EQUIP_END = 17;
    public const int EMBED_GEM_NUM = 3;
    public const int SLASH_MAX_TIME = 1800000;
    public const int SHOP_NPC_TEMP_ID = 0;
    public const int MAX_PET_SKILL_NUM = 8;
    public const int LIMIT_GOODS_NUM = 3;
    public const int MAX_BISHA = 5;
    public const int EFFECT_QUALITY = 3;
    public const int GOLD_EQUIP_QUALITY = 4;
    public const int CHAT_CD = 3500;
    public const int CHECK_FPS_MIN_LEVEL = 13;
    public const int CHECK_FPS_MIN_USER = 30;
    public const int BASE_RALATION_TYPE = 7;

    // Link event kinds
    public const string LINK_EVENT_PLAYS = "plays";
    public const string LINK_EVENT_PETSS = "pets";
    public const string LINK_EVENT_HORSE = "horse";
    public const string LINK_EVENT_ITEMS = "items";
    public const string LINK_EVENT_FABAO = "fabao";
    public const string LINK_EVENT_STALL = "stall";
    public const string LINK_EVENT_DUPNPC = "dupnpc";
    public const string LINK_EVENT_OPENWIN = "openwin";
    public const string LINK_EVENT_JUMP = "jump";
    public const string LINK_EVENT_JOIN_TEAM = "jointeam";
    public const string LINK_EVENT_INVITE_TEAM = "inviteteam";
    public const string LINK_EVENT_WALK_TO = "walkto";
    public const string LINK_EVENT_FAMILY_WELCOME = "welcome";
    public const string LINK_EVENT_SELECT_PLAYER = "selectplayer";
    public const string LINK_EVENT_HUNYU = "hunyu";
    public const string LINK_EVENT_SELECT_WING = "wing";
    public const int QUESTION_TYPE_LINK = 1;
    public const int QUESTION_TYPE_SCAN = 2;

    // Messages
    public const int USER_MSG_NORMAL = 1;
    public const int USER_MSG_WARNING = 2;
    public const int USER_MSG_ERROR = 3;
    public const string ERROR_SOCKET_CLOSED = "亲爱的玩家，因为网络原因，您暂时与服务器失去连接。我们已为您保存数据，请点击重新登录。";
    public const string ERROR_SERVER_MAINTAIN = "亲爱的玩家，因为服务器维护，您暂时与服务器失去连接。请等待维护完成后再点击重新登录。";

    // Source names
    public const string SRC_QQGAME = "qqgame";
    public const string SRC_QZONE = "qzone";
    public const string SRC_3366 = "3366";
    public const string SRC_IWAN = "union";
    public const string SRC_WEBSITE = "website";

    // Activity and instance ids
    public const int SKYDUEL_DUP_ID = 16001;
    public const int LORDBATTLE_DUP_ID = 22001;
    public const int LIANFU_CIRCLE_ID = 4001;
    public const int BLOCK_DAILY_ACTIVITY_ID = 1801;
    public const int KINGBATTLE_ONE_DUP_ID = 24001;
    public const int KINGBATTLE_TWO_DUP_ID = 24002;
    public const int KINGBATTLE_THREE_DUP_ID = 24003;
    public const int WANGZHE_DUP_ID = 27003;
    public const string OPEN_HZ_TIME_YEAR = "year";
    public const string OPEN_HZ_TIME_MONTH = "month";
    public const string JINJIE_ACT = "jinjieact";
    public const string WORLD_GRADE_TIPS = "world_grade_tips";
    /// <summary>The depth scale of map places.</summary>
    public static readonly float ZScale = MathF.Sqrt(2);

    public static readonly float ZScale2 = 2;
    public static readonly float XRotation = 45;
    public static readonly bool SHOW_DEBUG_INFO = true;

    /// <summary>Colour texts of the qualities 0 to 5.</summary>
    public static readonly string[] QualityColor = ["ffffff", "00ff00", "00beff", "ff00ff", "f0ee49", "FF0000"];

    public static readonly string[] QualityName = ["白", "绿", "蓝", "紫", "金", "红"];
    public static readonly string[] CuilianQualityName =
        ["凡铁", "黑铁", "白银", "黄金", "暗金", "红玉", "灵器", "宝器", "仙器", "神器", "远古", "洪荒"];
    public static readonly uint[] Color = [0xFFFFFF, 0x00FF00, 0x00BEFF, 0xFF00FF, 0xF0EE49, 0xFF0000];
    public static readonly string[] itemColor = ["[ffffff]", "[59fd43]", "[56b0fc]", "[c583fd]", "[ffca34]", "[f1502b]"];
    public static readonly string[] ZHENYING_NAME = ["左翼保护者", "右翼保护者"];
    public static readonly string[] PETZHENYING_NAME = ["左翼魔兽", "右翼魔兽"];

    /// <summary>Days of the week, Sunday first.</summary>
    public static readonly string[] DayAry = ["日", "一", "二", "三", "四", "五", "六"];

    public static readonly int[] SHENGJIAN_ID_ARR = [19017001, 19017002, 19017003, 19017004];
}

/*
 * Holds the texts under which campaign events are registered and raised; scripts pass the same
 * texts, so a changed value must change there too.
 */
namespace zub.evt;

/// <summary>Names of the events about campaign stages and their rewards.</summary>
public static class CampaignEventType
{
    public const string CAMPAIGN_START_RETURN = "battle.campaign.begin.return";
    public const string CAMPAIGN_SUC_RESULT = "battle.campaign.suc.result";
    /// <summary>
    /// From here on each text equals its constant's name, unlike the dotted texts above.
    /// </summary>
    public const string COMPAIGN_GETREWARD_PARA = "COMPAIGN_GETREWARD_PARA";
    public const string COMPAIGN_GETREWARD_RESULT_PARA = "COMPAIGN_GETREWARD_RESULT_PARA";
    public const string COMPAIGN_STARREWARD_PARA = "COMPAIGN_STARREWARD_PARA";
    public const string COMPAIGN_STARREWARD_RESULT_PARA = "COMPAIGN_STARREWARD_RESULT_PARA";
    public const string COMPAIGN_GETINFO_RESULT_PARA = "COMPAIGN_GETINFO_RESULT_PARA";
    public const string COMPAIGN_SAODANG_RESULT_PARA = "COMPAIGN_SAODANG_RESULT_PARA";
}

namespace Qorvel;

/// <summary>The stats with which a kind of character begins.</summary>
public class statsSettingsTemplate : DataAsset
{
    public int characterTemplateID;
    public List<playerStatsSystem.statTemplateInfo> statTemplateInfoList = [];
}

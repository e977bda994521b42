namespace Qorvel;

/// <summary>The skills with which a kind of character begins.</summary>
public class skillSettingsTemplate : DataAsset
{
    public int characterTemplateID;
    public List<playerSkillsSystem.skillTemplateCategoryInfo> skillTemplateCategoryInfoList = [];
}

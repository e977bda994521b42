namespace Qorvel;

/// <summary>The place of one skill in the tree.</summary>
public class skillSlotPanel : Behaviour
{
    public skillSlotPanelInfo mainSkillSlotPanelInfo = new();
}

public class skillSlotPanelInfo
{
    /// <summary>The button that stands for the skill.</summary>
    public SceneObject skillSlot;
    /// <summary>Shown while it can't be bought yet, can be bought, and was bought.</summary>
    public SceneObject slotLocked, slotUnlocked, slotActive;
    /// <summary>How many levels of it were bought.</summary>
    public Label slotSkillAmountText;
    public SceneObject slotPressedIcon;
    /// <summary>Where he is asked whether he wants it.</summary>
    public Transform confirmUseSkillPointsPanelPosition;

    internal void Show(playerSkillsSystem.skillInfo skill)
    {
        Set(slotLocked, !skill.skillUnlocked);
        Set(slotUnlocked, skill is { skillUnlocked: true, skillActive: false });
        Set(slotActive, skill.skillActive);
        if (slotSkillAmountText == null) return;

        slotSkillAmountText.SceneObject.Active = skill is { useSkillLevel: true, skillUnlocked: true };
        slotSkillAmountText.Text = $"{skill.currentSkillLevel + (skill.skillComplete ? 1 : 0)}/{skill.skillLevelInfoList.Count}";
    }

    internal static void Set(SceneObject part, bool state)
    {
        if (part != null) part.Active = state;
    }
}

namespace HollowHunt;

/// <summary>Who stayed out for a night goes home afterwards with what he has left and what he has learnt, to where he rang the bell.</summary>
public class Homecoming : Behaviour
{
    const string Own = "Own";
    public const int Experience = 40;

    /// <summary>Somebody is on his way, and hasn't been told yet what the night was worth.</summary>
    public static bool IsUnderway { get; set; }

    public playerComponentsManager who;
    public int slot;

    readonly objectExperienceSystem reward = new() { experienceAmount = Experience, useTransformAsExpTextPosition = false };
    float health;
    bool isKept;

    public static SceneObject Of(playerComponentsManager who, int slot, out Homecoming home)
    {
        home = new() { who = who, slot = slot };
        who.mainSaveGameSystem.customSaveListInfoList =
            [new() { Name = Own, saveNumber = slot, customSaveGameInfoList = ["Player Stats", "Player Skills", "Player Inventory"] }];
        return new("Homecoming") { home, home.reward };
    }

    protected override void OnStart()
    {
        health = who.mainHealth.healthAmount;
        who.mainPauseManager.eventOnReturnToHome.AddListener(GiveUp);
    }

    /// <summary>What he has used is gone all the same, and home is the first thing that he finds in the menu.</summary>
    void GiveUp()
    {
        Keep();
        MainMenu.comesFromElsewhere = true;
    }

    public void GoHome()
    {
        if (!isKept)
        {
            reward.sendExperienceToPlayer(who.SceneObject);
            Nights.Add(who);
        }
        Keep();
        IsUnderway = true;
        MainMenu.takesAlong = -1;
        who.mainSaveGameSystem.loadGameBySlotIndex(slot);
    }

    /// <summary>All but where he goes on.</summary>
    void Keep()
    {
        if (isKept) return;

        isKept = true;
        // whoever was caught isn't dead at home
        who.mainPlayerStatsSystem.updateStatValue(who.mainHealth.healthStatName, health);
        who.mainSaveGameSystem.saveCustomInfoList(Own);
    }
}

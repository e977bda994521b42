namespace HollowHunt;

/// <summary>Who stayed out for a night goes home afterwards with what he has left and what he has learnt, to where he rang the bell.</summary>
public class Homecoming : KeptLife
{
    const string Own = "Own";
    public const int Experience = 40;

    /// <summary>Somebody is on his way whose night was kept, and hasn't been told yet what it was worth.</summary>
    public static bool IsUnderway { get; set; }

    public playerComponentsManager who;
    public int slot;

    readonly objectExperienceSystem reward = new() { experienceAmount = Experience, useTransformAsExpTextPosition = false };
    float health;
    bool counts, isKept;

    public static SceneObject Of(playerComponentsManager who, int slot, out Homecoming home)
    {
        home = new() { who = who, slot = slot };
        who.mainSaveGameSystem.customSaveListInfoList =
            [new() { Name = Own, saveNumber = slot, customSaveGameInfoList = ["Player Stats", "Player Skills", "Player Inventory"] }];
        return new("Homecoming") { home, home.reward };
    }

    protected override void OnStart() => health = who.mainHealth.healthAmount;

    /// <summary>The night is over, and he needn't come home for it to count.</summary>
    public void Count()
    {
        if (counts) return;

        counts = true;
        reward.sendExperienceToPlayer(who.SceneObject);
        Nights.Add(who);
        Keep();
    }

    public void GoHome()
    {
        Count();
        who.mainPauseManager.Get<PauseMenu>().LeaveBy(() =>
        {
            IsUnderway = isKept;
            MainMenu.comesFromElsewhere = true;
            (MainMenu.takesAlong, MainMenu.guards) = (-1, null);
            who.mainSaveGameSystem.loadGameBySlotIndex(slot);
        });
    }

    /// <summary>All but where he goes on: what he has used is gone, even if he gives up.</summary>
    public override bool Keep()
    {
        // whoever lies there and doesn't wait for the result has been out all the same
        if (who.mainPauseManager.dead) Count();
        if (isKept) return true;

        // whoever was caught isn't dead at home
        who.mainPlayerStatsSystem.updateStatValue(who.mainHealth.healthStatName, health);
        return isKept = who.mainSaveGameSystem.saveCustomInfoList(Own);
    }
}

/// <summary>Stands on the result of a night.</summary>
public class CountsNight : Behaviour
{
    public Homecoming home;

    protected override void OnEnable() => home.Count();
}

namespace HollowHunt;

/// <summary>Says below a result how it compares with the player's longest hunt. Only the time until his first death counts.</summary>
public class LongestHunt : Behaviour
{
    const string Kept = "Longest hunt";

    /// <summary>Seconds until the time above it has been counted.</summary>
    const float Delay = 3.2f;

    public SurvivalObjective objective;
    public PopupWin result;

    int longest;
    /// <summary>Seconds, once he has died.</summary>
    int? lasted;
    float appearsAt;

    /// <summary>At his first death: he may never ask for the result.</summary>
    public void Keep()
    {
        if (lasted != null) return;

        longest = Preferences.GetInt(Kept);
        lasted = (int)(Scenes.Find<Revival>()?.LastedAlone ?? objective.survivalTime);
        if (lasted > longest) Preferences.Set(Kept, lasted.Value);
    }

    protected override void OnEnable()
    {
        Keep();
        var (label, effect) = (Get<Label>(), Get<AppearEffect>());
        label.Text = Scenes.Find<Revival>() is { LastedAlone: not null } ? $"With another chance. Alone you lasted {lasted} s."
            : longest == 0 ? "That is the time to beat." : lasted > longest ? "Longer than ever before." : $"Your longest: {longest} s";
        if (lasted > longest) label.Color = Look.Ember;
        effect.Prepare();
        appearsAt = Time.Now + Delay;
    }

    protected override void OnFrame()
    {
        // once is enough, however long he has been in a hurry
        if (float.IsInfinity(appearsAt) || Time.Now < appearsAt && result is not { isHurried: true }) return;

        appearsAt = float.PositiveInfinity;
        Get<AppearEffect>().DoEffect();
    }
}

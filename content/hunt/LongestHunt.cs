namespace HollowHunt;

/// <summary>Says below a result how it compares with the player's longest hunt. Only the time until his first death counts.</summary>
public class LongestHunt : Behaviour
{
    const string Kept = "Longest hunt";

    /// <summary>Seconds until the time above it has been counted.</summary>
    const float Delay = 3.2f;

    public SurvivalObjective objective;
    public PopupWin result;

    float appearsAt;

    protected override void OnEnable()
    {
        float? alone = Scenes.Find<Revival>()?.LastedAlone;
        int longest = Preferences.GetInt(Kept), now = (int)(alone ?? objective.survivalTime);
        var (label, effect) = (Get<Label>(), Get<AppearEffect>());
        label.Text = alone != null ? $"With another chance. Alone you lasted {now} s."
            : longest == 0 ? "That is the time to beat." : now > longest ? "Longer than ever before." : $"Your longest: {longest} s";
        if (now > longest)
        {
            label.Color = Look.Ember;
            Preferences.Set(Kept, now);
        }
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

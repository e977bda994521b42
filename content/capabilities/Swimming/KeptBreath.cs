/*
 * Writes the air that is left into a stat in each frame, so that saving finds it there. On
 * loading, Recall only notes the saved amount, and the next frame applies it.
 */
namespace HollowHunt;

/// <summary>Whoever saves under water has no more air when he loads that game.</summary>
public class KeptBreath : Behaviour
{
    public oxygenSystem air;

    float? saved;

    public static KeptBreath Of(playerComponentsManager character, oxygenSystem air)
    {
        KeptBreath kept = new() { air = air };
        Stats.Of(character).Add(new()
        {
            Name = "Current Air", currentValue = air.oxygenAmount, initializeStatWithThisValue = true, eventToInitializeStat = new() { kept.Recall }
        });
        return kept;
    }

    public void Recall(float amount) => saved = amount;

    protected override void OnFrame()
    {
        // Only ever lowers the air; a saved amount that is equal or higher is dropped, and either
        // way it is used once.
        if (saved is { } left && left < air.oxygenAmount)
        {
            air.initializeOxygenAmount(left);
            if (!air.usingOxygen) air.refillOxygen(0);
        }
        saved = null;
        Get<playerComponentsManager>().mainPlayerStatsSystem.updateStatValue("Current Air", air.oxygenAmount);
    }
}

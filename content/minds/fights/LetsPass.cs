namespace HollowHunt;

/// <summary>Doesn't run into a weapon that is on its way, but comes as soon as it has missed him.</summary>
public sealed class LetsPass : FightState
{
    /// <summary>How much sooner he uses it after each thoughtless blow.</summary>
    const float Learns = .7f;

    bool waits;
    float done;

    public override bool IsDue => waits;

    public override void Notice()
    {
        waits = false;
        if (!Foe.Strikes || Skill.Nimble <= 0 || !mind.IsFree || !Foe.IsNear || Foe.Began == done
            || Foe.Attack is not { damageTriggerActiveInfoList: [_, .., var last] }) return;

        waits = Time.Now < Foe.Began + last.delayToActiveTrigger;
        if (waits) return;

        done = Foe.Began;
        if (Chance.Share < Skill.Nimble * Learns * (Foe.Thoughtless - 1)) mind.State<StrikesBack>().Ask();
    }

    // this one hasn't missed him
    public override void BeStruck(float damage) => done = Foe.Began;
}

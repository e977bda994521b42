namespace HollowHunt;

/// <summary>Raises his arms at the very moment: whoever strikes like a clock is read like one.</summary>
public sealed class TurnsAside : FightState
{
    /// <summary>How often he manages it, and seconds for which his arms come up before the blow and stay after it.</summary>
    const float Manages = .9f, Early = .1f, Late = .2f;

    float lands;
    bool meets, up;

    public override bool IsDue => meets;

    public override void Notice()
    {
        if (!Foe.IsComing || !Foe.IsNear || !mind.IsFree || !Hands.CanCover || Skill.Nimble <= 0 || Foe.Thoughtless == 0) return;

        lands = Foe.Attack is { damageTriggerActiveInfoList: [var first, ..] } ? Foe.Began + first.delayToActiveTrigger : 0;
        if (lands <= Time.Now || Chance.Share >= Manages) return;

        Foe.Answer();
        meets = true;
    }

    public override void GoOn()
    {
        if (!up && Time.Now >= lands - Early) Hands.Cover(up = true);
        if (Time.Now < lands + Late) return;

        if (up) Hands.Cover(up = false);
        // the other reels for longer than this movement takes
        if (mind.Acts) return;

        meets = false;
        mind.State<StrikesBack>().Ask();
    }

    public override void End()
    {
        meets = false;
        if (up) Hands.Cover(up = false);
    }
}

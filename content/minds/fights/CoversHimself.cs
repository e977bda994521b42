namespace HollowHunt;

/// <summary>Has taken too many blows: he raises his arms, and answers what they have caught.</summary>
public sealed class CoversHimself : FightState
{
    /// <summary>Seconds: until blows are forgotten, for which the last of them holds him, and for which he stays covered.</summary>
    const float Forgets = 1.6f, Braced = .16f, Covers = 1.1f;

    /// <summary>Damage from which on a blow counts twice, and from which on raised arms would only be beaten down.</summary>
    const float Sharp = 15, Felling = 30;

    int taken;
    float takenAt, until;
    bool wants, up, caught;

    public override bool IsDue => wants;

    public override void BeStruck(float damage)
    {
        int counts = damage >= Sharp ? 2 : 1;
        taken = Time.Now < takenAt + Forgets ? taken + counts : counts;
        takenAt = Time.Now;
        if (taken < Skill.Patience) return;

        taken = 0;
        if (damage >= Felling && Skill.Nimble > 0) return;

        mind.Answer.braced = Braced;
        // else he beats them back
        if (Hands.CanCover) wants = true;
        else mind.State<StrikesBack>().Ask();
    }

    public void Catch() => caught = true;

    public override void Begin()
    {
        caught = up = false;
        // whatever he was about to do
        Hands.EndStrikingBack();
        Hands.Cover(false);
    }

    public override void GoOn()
    {
        if (!up)
        {
            if (Time.Now < takenAt + Braced + 1 / 60f || mind.IsDown) return;

            Hands.Cover(up = true);
            until = Time.Now + Covers;
        }
        else if (caught || Time.Now > until)
        {
            wants = false;
            if (caught) mind.State<StrikesBack>().Ask();
        }
    }

    public override void End()
    {
        wants = up = false;
        Hands.Cover(false);
    }
}

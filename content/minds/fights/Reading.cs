namespace HollowHunt;

/// <summary>What somebody reads of whom he fights: which blow is on its way, and whether there is a thought behind it.</summary>
public sealed class Reading(FightMind mind)
{
    /// <summary>Metres within which a blow concerns him.</summary>
    public const float Near = 2.2f;

    /// <summary>Whoever strikes again within so many seconds after he could doesn't think.</summary>
    const float WithoutThought = .3f;

    /// <summary>So many thoughtless blows in a row are a clock: he reads the next one even if it began while he could do nothing.</summary>
    const int Clock = 2;

    /// <summary>Seconds from one blow of a fist to the next.</summary>
    const float Usual = .45f;

    /// <summary>Seconds from one look for him to the next: others who stand between hide nobody.</summary>
    const float Looks = .12f;

    float freeAt, looksAgain;

    /// <summary>null while there is nobody, or no person.</summary>
    public playerController Who { get; private set; }
    public Vector3 Way { get; private set; }
    public float Metres { get; private set; } = float.PositiveInfinity;
    public bool IsNear => Metres < Near;

    /// <summary>When nothing hid him for the last time.</summary>
    public float SeenAt { get; private set; }

    /// <summary>He strikes, whether anybody has noticed or not.</summary>
    public bool Strikes { get; private set; }
    /// <summary>Nothing has been done yet about a blow that is on its way.</summary>
    public bool IsComing { get; private set; }
    /// <summary>When the last blow began.</summary>
    public float Began { get; private set; }
    /// <summary>How many blows in a row came without a thought.</summary>
    public int Thoughtless { get; private set; }

    /// <summary>What he does with a weapon; null for fists.</summary>
    public grabPhysicalObjectMeleeAttackSystem.attackInfo Attack =>
        Who.meleeAttackInProcess ? Who.Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem?.currentAttackInfo : null;

    public void Watch()
    {
        if (mind.Senses.placeToShoot is { } aim && Time.Now > looksAgain)
        {
            looksAgain = Time.Now + Looks;
            if (!Physics.Line(mind.Senses.rayCastPosition.Position, aim.Position, GameLayers.Opaque, triggers: false)) SeenAt = Time.Now;
        }
        Who = mind.Senses.getCurrentTargetToAttack()?.Get<playerController>();
        if (Who == null)
        {
            Metres = float.PositiveInfinity;
            Strikes = IsComing = false;
            return;
        }

        Way = (Who.Transform.Position - mind.Transform.Position).OnPlane(mind.Transform.Up);
        Metres = Way.Length();
        Strikes = Who.closeCombatAttackInProcess || Who.meleeAttackInProcess;
        float blow = MathF.Max(Who.Get<closeCombatSystem>()?.lastTimeComboAttack ?? 0,
            Who.Get<playerComponentsManager>()?.mainGrabbedObjectMeleeAttackSystem?.lastTimeAttackActive ?? 0);
        bool begins = Strikes && blow != Began;
        Began = blow;
        // one that began while he reeled is read only if it comes like one of a clock
        IsComing = begins || IsComing && Strikes && Thoughtless >= Clock;
        if (begins)
        {
            // whoever strikes while he reels knows what he does, and others of the AI do what they have learnt
            if (!mind.Answer.IsHeld && !Who.usedByAI) Thoughtless = Time.Now < freeAt + WithoutThought ? Thoughtless + 1 : 0;
            freeAt = Time.Now + (Attack?.minDelayBeforeNextAttack ?? Usual);
        }
        else if (Who.actionActive && !Strikes) freeAt = Time.Now;
    }

    /// <summary>He does something about it, or lets it come.</summary>
    public void Answer() => IsComing = false;
}

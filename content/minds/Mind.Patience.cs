namespace HollowHunt;

/// <remarks>How angry it gets, how often it is taken in, and when it has played for long enough.</remarks>
public partial class Mind
{
    /// <summary>Seconds of a hunt after which no rule helps any more, and no noise elsewhere: nobody lasts for ever.</summary>
    const float Ends = 190;

    /// <summary>Seconds by which whoever stands or hides, while he keeps to the rule of one that hunts alone, puts that off each time.</summary>
    const float PutsOff = 10;

    /// <summary>Seconds by which he puts that off at most.</summary>
    const float Longest = 50;

    /// <summary>Seconds after which one that hunts alone neither shows itself nor stands about any more. Of several, one always comes meanwhile.</summary>
    static readonly Vector2 plays = new(80, 130);

    /// <summary>Minutes by which each chase adds to its anger, and whoever keeps to its rule takes from it.</summary>
    const float Provoked = .7f;

    /// <summary>Minutes that are added to its anger once it has lost its patience with him.</summary>
    const float Tired = 1;

    /// <summary>Seconds for which it goes on playing with whoever keeps to its rule.</summary>
    const float Amused = 110;

    /// <summary>Metres within which whoever keeps to its rule takes it in, if it runs at him.</summary>
    const float Runs = 12;

    /// <summary>Seconds before it believes that in which one that runs at him stops short.</summary>
    const float StopsShort = 1.2f;

    /// <summary>Seconds before any of them believes that, at least: he may only have turned a corner.</summary>
    const float AtOnce = .2f;

    /// <summary>Seconds for which it looks elsewhere for him when it believes him gone.</summary>
    const float Fooled = 14;

    /// <summary>Seconds for which it does so at least, however often it has been taken in.</summary>
    const float Least = 5;

    /// <summary>The share of that time that is left with each time, so that it comes nearer.</summary>
    const float Wiser = .88f;

    /// <summary>Seconds for which one that takes whoever it doesn't see for gone looks elsewhere for him.</summary>
    const float Corner = 10;

    /// <summary>Seconds for which it stays away when it has looked at him before it was time.</summary>
    static readonly Vector2 stays = new(3, 6);

    /// <summary>The least for which he is rid of it once he doesn't see it any more.</summary>
    const float Gone = 2;

    /// <summary>Metres within which it leaves him to one that is nearer, while they only play with him.</summary>
    const float Crowds = 16;

    /// <summary>Metres within which it leaves him to one that is sent into his view: he will run from that one, and not into this.</summary>
    const float HemsIn = 24;

    /// <summary>Metres to one that is nearer to him within which both are in each other's way where it is narrow, and those from wall to wall there.</summary>
    const float Jostles = 2.5f, Narrow = 2.8f;

    /// <summary>Seconds for which it stands and looks at who has run behind its back.</summary>
    const float Whirls = 1.1f;

    /// <summary>Metres around him in which it looks for somebody of whom it has lost track.</summary>
    const float Around = 34;

    /// <summary>Metres by which he has to move on between two visits, or it remembers him.</summary>
    const float MovesOn = 6;

    float hunts, findsAgain, goesOff, tiresAt, spared, provoked;
    int fooled, putOff;
    bool isTiring;
    Vector3 visited;

    /// <summary>How far it goes, in minutes. One that hunts alone gets angrier each time that it comes for him, and calmer when he keeps to its rule.</summary>
    public float Anger => MathF.Max(Minutes + (IsInEarnest ? MathF.Max(provoked, 0) : provoked) + (HasPlayed ? Tired : 0), 0);

    /// <summary>Nobody escapes it by its rule any more: it has been sent out for so long, or has found him too often where he was before.</summary>
    public bool IsInEarnest => hunts > Ends + MathF.Min(putOff * PutsOff, Longest) || Visits > Temper.Bears;

    /// <summary>It does nothing for effect any more.</summary>
    bool HasPlayed => IsInEarnest || isTiring && hunts > tiresAt && IsAlone;

    /// <summary>Metres by which it is wrong about where he is, whatever it has been told.</summary>
    public float Astray => HasLostTrack ? Around : 0;
    /// <summary>He has done what its card says, and it believes him gone.</summary>
    public bool HasLostTrack => Time.Now < findsAgain && !IsInEarnest;

    /// <summary>It goes away from him of its own accord, and cares for nothing that he does.</summary>
    public bool GoesOff => Time.Now < goesOff;

    /// <summary>How many times on end it has found him in the same place.</summary>
    public int Visits { get; private set; }

    /// <summary>The next time it takes him if he is still there, and whoever looks elsewhere hears that.</summary>
    public bool HasWarned => Visits >= Temper.Bears;

    /// <summary>It has taken him for gone where he still is.</summary>
    public bool HasEscapedHere { get; set; }

    /// <summary>Whoever has moved on is new to it.</summary>
    void Remember()
    {
        if (Prey is not { } him || Vector3.Distance(him.Transform.Position, visited) > MovesOn) (Visits, HasEscapedHere) = (0, false);
    }

    /// <summary>This is where it leaves him.</summary>
    void Note()
    {
        if (Visits == 0 && !HasEscapedHere && Prey is { } him) visited = him.Transform.Position;
    }

    /// <summary>It is about to leave him. If he never leaves his place himself it draws itself up before him instead, and comes, whatever he does.</summary>
    bool HasHadEnough()
    {
        bool spares = Visits == Temper.Bears && Mercy.IsDazed;
        if (HasLostTrack || spares || Prey is not { } him || !him.isCharacterVisibleToAI()) return false;

        Note();
        Visits++;
        if (HasWarned) Announce(creature.Voice.Warning);
        if (Visits <= Temper.Bears) return false;

        State<Rears>().Start();
        Mercy.Wake();
        return true;
    }

    /// <summary>It has looked at him for long enough, and comes again from somewhere else.</summary>
    public void GoOff()
    {
        if (HasHadEnough()) return;

        Mercy.HasPlayed = true;
        StayAway();
    }

    void StayAway()
    {
        LoseTrack(Chance.Range(stays));
        goesOff = findsAgain;
        Senses.resetAITargets();
        Forget();
    }

    /// <summary>Another has him: at first they come one at a time, and nobody is hemmed in who has only just begun to run.</summary>
    /// <remarks>Where it is narrow they do so to the end: of several in one heap nobody can tell whose rule counts.</remarks>
    bool IsOneTooMany => IsSentOut && !GoesOff && Distance < HemsIn && Now is not (Teases or Seizes) && Blackout is not { IsOn: true }
        && Prompter.Hunters.Any(other => other != this && other.Distance < Distance && (Mercy.IsDazed
            ? other.Now is Appears || Distance < Crowds && HasHim(other)
            : HasHim(other) && Vector3.Distance(other.Transform.Position, Transform.Position) < Jostles && IsNarrow));

    static bool HasHim(Mind other) => other.Senses.isOnSpotted() || other.Now is Teases;

    bool IsNarrow
    {
        get
        {
            for (int degrees = 0; degrees < 180; degrees += 45)
                if (Room(degrees) + Room(degrees + 180) < Narrow) return true;
            return false;

            float Room(float degrees) =>
                Physics.Ray(Transform.Position + breast, Quaternion.About(Vector3.UnitY, degrees) * Vector3.UnitZ, out var wall, Narrow, GameLayers.Ground,
                    triggers: false) ? wall.Distance : Narrow;
        }
    }

    /// <summary>For so many seconds it looks for him anywhere but there.</summary>
    public void LoseTrack(float seconds)
    {
        findsAgain = Time.Now + seconds;
        PlayOn();
    }

    /// <summary>It is still on its way, and doesn't turn round before he has seen the last of it.</summary>
    public void GoOnLosing()
    {
        findsAgain = MathF.Max(findsAgain, Time.Now + Gone);
        if (GoesOff) goesOff = findsAgain;
    }

    /// <summary>He is there after all.</summary>
    public void FindAgain() => findsAgain = goesOff = 0;

    /// <summary>He has done what its card says, and it isn't tired of him for a while.</summary>
    public void PlayOn() => tiresAt = MathF.Max(tiresAt, hunts + Amused);

    /// <summary>Somebody stands before it whom it doesn't mind.</summary>
    public bool IsInDoubt => spared > (Senses.isOnSpotted() ? MathF.Max(Temper.Doubts - StopsShort, AtOnce) : 0);

    float Left => MathF.Pow(Wiser, fooled);

    /// <summary>Whoever stands before its eyes and doesn't exist by its rule isn't there for long.</summary>
    void Doubt()
    {
        // one that has thrown itself ahead can't stop short
        bool comes = Senses.isOnSpotted(), spares = Temper.Doubts > 0 && Now is not Rolls && !IsInEarnest && IsSentOut && (!HasLostTrack || comes)
            // of several, none is taken in from afar by somebody who only stands there
            && Distance < (comes ? Runs : IsAlone ? Temper.Nears * Left : Temper.Shared)
            && Prey is { } him && him.isCharacterVisibleToAI() && !Notices(him.SceneObject)
            && IsClearTo(him, GameLayers.Opaque);
        spared = spares ? spared + Time.FrameTime : 0;
        if (spared > 0 && State<Insists>() is { IsWaiting: true } waits) waits.Wait(spared);
        else if (spared > Temper.Doubts) BelieveGone();
    }

    /// <summary>He has done what its card says. Each time that helps for less long.</summary>
    public void BelieveGone()
    {
        spared = 0;
        // whoever only stands there to be seen turns away from nobody
        if (IsInEarnest || !IsSentOut || Blackout is { IsOn: true } || HasHadEnough()) return;

        Tire();
        LoseTrack(MathF.Max(Fooled * Left, Least));
        Note();
        HasEscapedHere = true;
        fooled++;
        Senses.resetAITargets();
        Forget();
    }

    /// <summary>It was on its way, and he has broken its rule behind its back.</summary>
    public void WhirlRound()
    {
        findsAgain = 0;
        Provoke();
        Mercy.Wake();
        State<Stares>().For(Whirls, steadfast: true);
    }

    /// <summary>How many times he has got the better of it by its rule.</summary>
    public int TimesFooled { get; private set; }

    /// <summary>He has done what its card says, and hears that.</summary>
    public void GiveUp() => TimesFooled++;

    /// <summary>It has been led by the nose.</summary>
    public void Tire()
    {
        GiveUp();
        if (IsAlone)
        {
            provoked -= Provoked;
            if (Prey is { } him && (!him.isCharacterVisibleToAI() || See(him.SceneObject).Speed < Steals)) putOff++;
        }
        PlayOn();
    }

    /// <summary>He has done what he shouldn't.</summary>
    public void Provoke()
    {
        if (IsAlone) provoked += Provoked;
        if (Now is not Teases) return;

        State<Rears>().Start();
        Mercy.Wake();
    }

    /// <summary>Bound to the event that passes a lost target.</summary>
    public void Lose(SceneObject lost)
    {
        // it has gone to look for him elsewhere
        if (Senses.AIDead || !IsPrey(lost) || HasLostTrack || Now is Teases) return;

        if (Temper.Believes == 0 || !IsSentOut) State<Searches>()?.Around(State<Comes>().LastSeen);
        else
        {
            // he may only have turned a corner
            findsAgain = Time.Now + Corner;
            GiveUp();
        }
    }
}

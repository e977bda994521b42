namespace HollowHunt;

/// <remarks>What it sees of somebody, and what it minds.</remarks>
public partial class Mind
{
    /// <summary>How many times as far as before nobody escapes its notice once it is tired of playing: so it doesn't trail at his heels for long.</summary>
    const float Wide = 5;

    /// <summary>Metres a second below which nobody runs.</summary>
    const float Steals = 4;

    /// <summary>Metres a second below which nobody goes.</summary>
    const float Stirs = .5f;

    /// <summary>Degrees by which somebody has turned who has looked elsewhere.</summary>
    const float Turns = 3;

    /// <summary>The least that somebody looks towards what is before him, as a cosine.</summary>
    const float Faces = .4f;

    /// <summary>Seconds for which it knows how bright somebody is.</summary>
    const float LooksAgain = .2f;

    /// <summary>How bright a lamp in his hand makes him.</summary>
    const float Lamp = 9;

    /// <summary>By how much everybody is brighter for it with each minute: it gets used to the dark.</summary>
    const float GetsUsed = .19f;

    float forgives, bright, brightUntil;

    /// <summary>By the player.</summary>
    public bool IsSeen => WouldBeSeen(Transform.Position);

    /// <summary>The player looks its way, though it may be so near that there is only a part of it to see.</summary>
    public bool IsFaced => Player?.Get<usingDevicesSystem>()?.mainCamera is { } eyes
        && Vector3.Dot(eyes.Transform.Forward.WithY(0).Normalized, (Transform.Position - Player.Transform.Position).WithY(0).Normalized) > Faces;

    public bool WouldBeSeen(Vector3 feet) => Player?.Get<usingDevicesSystem>()?.mainCamera is { } eyes && Prompter.Shows(eyes, feet);

    /// <summary>Nothing of these layers stands between them.</summary>
    public bool IsClearTo(playerController him, int layers = GameLayers.Ground) =>
        !Physics.Line(Transform.Position + breast, him.Transform.Position + breast, layers, triggers: false);

    /// <summary>Its eyes are shut by what its body does.</summary>
    public bool IsBlind { get => field && !IsInEarnest; set; }
    /// <summary>It has still to find out whether he keeps to its rule, and harms nobody until then.</summary>
    public bool Withholds { get => field && !IsInEarnest && Hunt != null; set; }
    /// <summary>What it does instead to whoever it finds where he hides; false if he dies there all the same.</summary>
    public Func<bool> SparesHidden { get; set; } = static () => false;
    /// <summary>It isn't vague about him any more.</summary>
    public bool KnowsHim { get; set; }

    /// <summary>By whom it hunts.</summary>
    public bool IsTouched { get; set; }

    /// <summary>Whom it could see doesn't always matter to it.</summary>
    public bool Notices(SceneObject somebody)
    {
        if (GoesOff) return false;
        if (Temper.Notices == null && !IsBlind || IsInEarnest || Resents) return true;

        var him = See(somebody);
        // whoever keeps to its rule may have it right before him
        bool feels = !HasLostTrack && !Withholds && Now is not Teases && him.Metres < Temper.Touches * (HasPlayed ? Wide : 1);
        return IsTouched || feels || !IsBlind && Temper.Notices?.Invoke(him) != false;
    }

    /// <summary>He does what its card forbids: if he only stood there in the dark, or looked elsewhere, it wouldn't mind him.</summary>
    /// <remarks>Whoever has done nothing yet isn't blamed for his lamp.</remarks>
    public bool IsDefiedBy(SceneObject somebody)
    {
        var him = See(somebody);
        if (Temper.Forbids?.Invoke(him) == true) return true;
        if (Temper.Notices is not { } rule || !Notices(somebody)) return false;

        var still = him with { Speed = 0, Away = 0, Light = hasGone ? 0 : him.Light, Shines = hasGone ? 0 : him.Shines };
        return !rule(still with { Looks = true }) || !rule(still with { Looks = false });
    }

    public Glimpse See(SceneObject somebody)
    {
        var (way, goes) = (somebody.Transform.Position - Transform.Position, somebody.Get<Body>()?.Velocity.WithY(0) ?? default);
        return new(way.Length(), Vector3.Angle(Transform.Forward, way.WithY(0)), goes.Length(), Vector3.Dot(goes, way.WithY(0).Normalized),
            creature.Beast?.Form is Shines ? HowLit(somebody.Transform.Position + breast) : 0, Senses.isOnSpotted())
        {
            Shines = Temper.Dotes > 0 ? HowBright(somebody) : 0, Looks = IsSeen, IsShared = !IsAlone
        };
    }

    /// <summary>He holds a lamp that burns.</summary>
    public bool IsLit(SceneObject somebody)
    {
        foreach (var lamp in Drawing.Lights)
            if (lamp.Holder == somebody.Transform) return true;
        return false;
    }

    /// <summary>With his lamp he is brighter than anything else.</summary>
    float HowBright(SceneObject somebody)
    {
        if (Time.Now < brightUntil) return bright;

        brightUntil = Time.Now + LooksAgain;
        return bright = IsLit(somebody) ? Lamp : Brightness.At(somebody.Transform.Position + breast) + Minutes * GetsUsed;
    }

    /// <summary>By its own lamp.</summary>
    float HowLit(Vector3 place)
    {
        float light = 0;
        foreach (var lamp in Drawing.Lights)
            if (lamp.Transform.IsBelow(Transform.Parent)) light += Brightness.Of(lamp, place);
        return light;
    }

    /// <summary>It minds him whatever he does.</summary>
    public bool Resents => Time.Now < forgives;

    /// <summary>For so many seconds it minds him whatever he does: he has done too much.</summary>
    public void Resent(float seconds) => forgives = Time.Now + seconds;
}

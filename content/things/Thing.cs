namespace HollowHunt;

/// <summary>Something to take into one's hands: how it is built, held and sounds. Z points ahead, away from whoever holds it.</summary>
public sealed class Thing : DataAsset
{
    public Thing(string name) => Name = name;

    /// <summary>What the inventory says about it.</summary>
    public string Description { get; init; }
    /// <summary>In kilograms.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>Its size against a person: a smaller thing is sculpted more finely.</summary>
    public float Scale { get; init; } = .2f;
    /// <summary>Puts it together, piece by piece.</summary>
    public Action<Model> Shape { get; init; }
    /// <summary>What others bump into; measured like the shape.</summary>
    public Box[] Solid { get; init; } = [];

    /// <summary>Where the hands go; null for a hand that stays free.</summary>
    public Grip? RightHand { get; init; }
    public Grip? LeftHand { get; init; }
    /// <summary>Where shots leave it, and where shells do: these fly to the right of their spot.</summary>
    public Vector3? Muzzle { get; init; }
    public Vector3? Ejects { get; init; }

    /// <summary>Where attachments go, by their kind: "Sight", "Muzzle", "Rail", "Magazine". An attachment's own origin comes to lie there.</summary>
    public Dictionary<string, Vector3> Mounts { get; init; } = [];
    /// <summary>On which mount it goes itself.</summary>
    public string Fits { get; init; }

    /// <summary>How its pieces move: "Fire" and "Reload" on a weapon.</summary>
    public ObjectClip[] Movements { get; init; } = [];
    public ThingSounds Sounds { get; init; } = new();

    /// <summary>What a weapon throws out after a shot, and what is changed when it is empty.</summary>
    public Thing Shell { get; init; }
    public Thing Magazine { get; init; }

    /// <summary>From where it is photographed, and how far it is tilted there: pitch, yaw and roll in degrees.</summary>
    public Vector3 Portrait { get; init; } = new(12, -62, 0);

    readonly Lock making = new();
    Model model;

    /// <summary>Its pieces with their meshes; made or loaded when first asked for, on any thread.</summary>
    internal Model Model
    {
        get
        {
            lock (making)
            {
                if (model != null) return model;

                Model made = new(Scale);
                Shape(made);
                return model = made;
            }
        }
    }

    /// <summary>Sculpts it, or loads it, ahead of time; on any thread.</summary>
    public void Prepare() => Parallel.ForEach(Model.Pieces, piece => _ = piece.Meshes);

    internal bool IsSculpted => Model.Pieces.TrueForAll(piece => piece.IsSculpted);

    /// <summary>What is seen of it. Its <see cref="ThingParts"/> know where hands and attachments go.</summary>
    public SceneObject Make()
    {
        SceneObject thing = new(Name);
        // a game without a window needs the pieces, but not their looks
        bool seen = Drawing.Painter != null;
        foreach (var piece in Model.Pieces) piece.AddTo(thing, seen);
        if (seen && !IsSculpted) thing.Add(new Unfinished { Thing = this });
        thing.Add(new ThingParts
        {
            Muzzle = Mark("Muzzle", Muzzle, Quaternion.Identity), Ejection = Mark("Ejection", Ejects, Quaternion.Identity),
            RightHand = Mark("Right hand", RightHand?.Wrist, RightHand?.Turn ?? default),
            LeftHand = Mark("Left hand", LeftHand?.Wrist, LeftHand?.Turn ?? default)
        });
        foreach (var (kind, place) in Mounts) Mark("Mount " + kind, place, Quaternion.Identity);
        if (Movements.Length > 0) thing.Add(new ClipPlayer { Clips = [.. Movements] });
        return thing;

        Transform Mark(string name, Vector3? at, Quaternion turn)
        {
            if (at is not { } place) return null;

            SceneObject mark = new(name) { Position = place, Angles = turn.Angles };
            thing.Add(mark);
            return mark.Transform;
        }
    }

    /// <summary>As it is seen, and others bump into it.</summary>
    public SceneObject MakeSolid()
    {
        var thing = Make();
        // what rests sinks in by so much, and a shell would be gone
        const float sinks = .005f, least = .023f;
        foreach (var part in Solid) thing.Add(new BoxCollider { Center = part.Center, Size = Vector3.Max(part.Size + new Vector3(sinks * 2), new(least)) });
        return thing;
    }

    /// <summary>Lying about: it falls, and can be pushed.</summary>
    public SceneObject MakeLoose()
    {
        var thing = MakeSolid();
        thing.Add(new Body { Mass = Weight });
        return thing;
    }
}

/// <summary>How a hand lies on a thing: the middle of its palm, where the fingers point and where its back looks.</summary>
public readonly record struct Grip(Vector3 Palm, Vector3 Fingers, Vector3 Back)
{
    const float WristToPalm = .062f, PalmToMiddle = .022f;

    public Vector3 Wrist => Palm - Fingers.Normalized * WristToPalm + Back.Normalized * PalmToMiddle;
    public Quaternion Turn => Quaternion.Look(Fingers, Back);
    public Grip Moved(Vector3 by) => this with { Palm = Palm + by };
}

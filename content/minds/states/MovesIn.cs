namespace HollowHunt;

/// <summary>Wherever somebody has hidden, it lives from then on: its water stands before the door, and whoever comes back finds it at home.</summary>
/// <remarks>
/// Where it doesn't live yet it only looks in, even if it saw him hide: each place helps once. But whoever stays there after that soon has it inside.
/// </remarks>
public sealed class MovesIn : MindState
{
    /// <summary>Seconds from the chain of the plug, which one hears in there, to its face.</summary>
    const float Answers = 2.4f;

    /// <summary>Seconds more until its face comes, for each metre that it has to come through the pipes.</summary>
    const float Pipes = .1f;

    /// <summary>Seconds for which it leaves somebody alone where it has looked in.</summary>
    const float Spares = 18;

    /// <summary>Metres from there to where it stands.</summary>
    const float Before = .6f;

    static readonly Material water = new() { Surface = SurfaceKind.Water, Color = new(.05f, .065f, .055f), Shine = 1 };
    static readonly Mesh puddle = new MeshBuilder().Cylinder(default, new(0, .008f, 0), .5f).Cylinder(new(.34f, 0, .3f), new(.34f, .007f, .3f), .3f)
        .Cylinder(new(-.42f, 0, .12f), new(-.42f, .006f, .12f), .24f).Cylinder(new(-.2f, 0, .55f), new(-.2f, .005f, .55f), .15f).Build("Puddle");

    readonly HashSet<Hidden> lets = [];
    List<Hidden> places;
    Hidden home;
    /// <summary>Where it has found him, and let him be.</summary>
    Hidden known;
    float since, until;

    public override bool IsDue => home != null;
    public override float Pace => Pursuit.OnTheSpot;

    public bool LivesIn(Hidden place) => lets.Contains(place);

    public override void Notice()
    {
        if (!Temper.MovesIn || !mind.IsHunting) return;

        if (places == null) mind.SparesHidden = LetsBe;
        places ??= Scenes.FindAll<Hidden>();
        foreach (var place in places)
        {
            if (place == null) continue;
            if (place.LeftAt > 0 && lets.Add(place)) Leak(place);
            if (!place.place.hidingCharacter)
            {
                if (place == home) home = null;
                continue;
            }
            if (home != null || place.place.currentPlayer != mind.Player?.SceneObject) continue;

            if (lets.Contains(place) || place == known && Time.Now > until)
            {
                (home, since) = (place, Time.Now + mind.Distance * Pipes);
                place.Get<SoundSource>().PlayOnce(Treads.Plug, 1.6f);
            }
            else if (!mind.IsInEarnest && place.Hesitates(senses)) LookIn(place);
        }
    }

    void LookIn(Hidden place)
    {
        senses.resetAITargets();
        mind.State<LooksInside>().GoTo(place);
    }

    /// <summary>Once in each place.</summary>
    bool LetsBe()
    {
        var place = places.Find(place => place != null && place.place.hidingCharacter);
        if (mind.IsInEarnest || place == known) return false;

        (known, until) = (place, Time.Now + Spares);
        return true;
    }

    static void Leak(Hidden place) => Scenes.Current.Add(new SceneObject("Puddle")
    {
        Position = place.Before + place.Transform.Forward * .45f + new Vector3(0, .004f, 0), Angles = place.Transform.Angles,
        Parts = [new MeshRenderer { Mesh = puddle, Material = water, CastsShadows = false }]
    });

    public override void Begin() => legs.removeTarget();

    public override void GoOn()
    {
        if (Time.Now < since + Answers) return;

        mind.Transform.Position = home.Before + home.Transform.Forward * Before;
        home.LookInto(mind.SceneObject);
        home = null;
    }
}

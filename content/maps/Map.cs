namespace HollowHunt;

/// <summary>A place where people are hunted: how it is built, lit and sounds.</summary>
public sealed class Map(string name)
{
    /// <summary>Metres between two points of the way that hunters patrol.</summary>
    const float Patrol = 11;

    /// <summary>Metres around the place where the player begins that the way leaves out.</summary>
    const float Peace = 20;

    /// <summary>What a character takes in its stride.</summary>
    const float HighestStep = .27f;

    public readonly string Name = name;
    /// <summary>What players call it, if that is another name.</summary>
    public string Title { get => field ?? Name; init; }
    /// <summary>What the card says about it.</summary>
    public string Description { get; init; }

    /// <summary>The air and the sky; also that of the menu while the place is its backdrop.</summary>
    public Func<Atmosphere> Air { get; init; }
    /// <summary>Where the moon stands, if it shines: pitch and yaw of its light.</summary>
    public Vector2 Moon { get; init; }
    public float Moonlight { get; init; }
    /// <summary>Its colour; that of the sun where it is morning.</summary>
    public Color Moonshine { get; init; } = new(.62f, .76f, 1);

    /// <summary>What is always heard, and how much the place throws back.</summary>
    public Sound Bed { get; init; }
    /// <summary>What is heard now and then from somewhere.</summary>
    public Sound[] Strays { get; init; } = [];
    public float Echo { get; init; } = .15f;
    public float EchoSeconds { get; init; } = 1.2f;

    /// <summary>Where the menu and the picture on the card are seen from: a place and the point looked at.</summary>
    public (Vector3 From, Vector3 To) Backdrop { get; init; }
    public (Vector3 From, Vector3 To) Card { get; init; }

    /// <summary>How fast those who hunt here get angry; found by playing many hunts.</summary>
    public float Unrest { get; init; } = 1;
    /// <summary>How fast one gets angry that hunts alone: nobody drives him towards it.</summary>
    public float UnrestAlone { get; init; } = 1.35f;
    /// <summary>Whoever has left all of them behind meets one ahead; where most rooms have a single door, that would shut him in.</summary>
    public bool MeetsFromAhead { get; init; } = true;

    public Action<Site> Shape { get; init; }
    /// <summary>Metres of the squares from which its meshes are put together: the smaller, the more do walls hide.</summary>
    public float Square { get; init; } = 8;
    /// <summary>What a map of it shows: the name, height and plan of each storey, from the ground up.</summary>
    public Func<(string Name, float Level, FloorPlan Plan)[]> Storeys { get; init; } = static () => [];
    /// <summary>Nobody walks higher than this: roofs are no ground.</summary>
    public float Roof { get; init; } = 3;

    /// <summary>All that belongs to the place, without players and hunters; on any thread.</summary>
    /// <param name="hour">When nobody hunts there; null for the night.</param>
    public IEnumerable<SceneObject> Build(Hour hour = null)
    {
        var strays = hour?.Strays ?? Strays;
        if (Drawing.Painter != null)
        {
            Background.Prepare(Bed.Prepare, soon: true);
            if (hour is not null) Background.Prepare(hour.Bed.Prepare);
            foreach (var sound in strays) Background.Prepare(sound.Prepare);
        }
        Site site = new(Square);
        Shape(site);
        hour?.Life(site);
        SceneObject[] built = [.. site.Finish()];
        List<SceneObject> all =
        [
            new("Air") { (hour?.Air ?? Air)() },
            new("Ground") { new NavSurface { Walker = new() { Step = HighestStep }, BakedLayers = GameLayers.Built } },
            site.Edge(), Abyss.Below(built),
            new("Roofs") { Position = new(0, Roof + 50, 0), Parts = [new NavZone { Size = new(400, 100, 400) }] },
            new("Sounds")
            {
                new SoundSource { Sound = Bed, Loop = true, PlayOnStart = true, Spatial = 0, Group = SoundGroup.Ambience },
                new Surroundings { Echo = Echo, Seconds = EchoSeconds }, new FromSomewhere { sounds = strays }
            },
            View("Backdrop Camera", Backdrop), View("Card Camera", Card),
        ];
        if (hour is null)
        {
            all.Add(new("Happenings") { new Happenings() });
            // whoever finds this way puts hunters on it
            all.Add(Route(site, built.First(o => o.Name == "PlayerStart").Transform.LocalPosition));
        }
        if (hour is not null)
        {
            all.Add(hour.Sun());
            all.Add(new("Sounds of the day")
            {
                new SoundSource { Sound = hour.Bed, Loop = true, PlayOnStart = true, Spatial = 0, Volume = .8f, Group = SoundGroup.Ambience }
            });
        }
        else if (Moonlight > 0) all.Add(new("Moon")
        {
            Angles = new(Moon.X, Moon.Y, 0),
            Parts = [new Light { Kind = LightKind.Directional, Color = Moonshine, Intensity = Moonlight, CastsShadows = true }]
        });
        all.AddRange(built);
        return all;
    }

    static SceneObject View(string name, (Vector3 From, Vector3 To) view)
    {
        SceneObject eye = new(name);
        eye.Transform.SetLocalPose(view.From, view.To == view.From ? Quaternion.Identity : Quaternion.Look(view.To - view.From));
        return eye;
    }

    /// <summary>The way round the whole place, and in a second group where the hunters start.</summary>
    static SceneObject Route(Site site, Vector3 start)
    {
        List<Vector3> points = [];
        foreach (var place in site.Ways())
            if (Far(place, start) > Peace && points.TrueForAll(p => Far(p, place) > Patrol)) points.Add(place);
        // each time on to the nearest that is left
        for (int i = 1; i < points.Count; i++)
        {
            int next = i;
            for (int j = i + 1; j < points.Count; j++)
                if (Far(points[j], points[i - 1]) < Far(points[next], points[i - 1])) next = j;
            (points[i], points[next]) = (points[next], points[i]);
        }

        // another floor is farther than it seems
        static float Far(Vector3 a, Vector3 b) => ((a - b) * new Vector3(1, 4, 1)).Length();

        AIWayPointPatrol route = new();
        SceneObject all = new("Patrol") { route };
        foreach (var group in (IReadOnlyList<Vector3>[])[points, site.Lairs])
        {
            SceneObject parent = new($"Patrol_{route.patrolList.Count + 1}");
            all.Add(parent);
            AIWayPointPatrol.patrolElementInfo info = new() { name = $"Patrol {route.patrolList.Count + 1}", patrolTransform = parent.Transform };
            foreach (var point in group)
            {
                SceneObject mark = new($"{info.wayPoints.Count + 1}") { Position = point + new Vector3(0, .1f, 0) };
                parent.Add(mark);
                info.wayPoints.Add(mark.Transform);
            }
            route.patrolList.Add(info);
        }
        return all;
    }
}

/// <summary>A time at which people live in a place.</summary>
/// <param name="Life">What is there besides, at the spots that the place names.</param>
/// <param name="Strays">What is heard now and then instead of what the night has.</param>
/// <param name="Bed">Goes on under that of the place. It has another length, so that nobody hears either come again.</param>
public sealed record Hour(Func<Atmosphere> Air, Func<SceneObject> Sun, Action<Site> Life, Sound[] Strays, Sound Bed);

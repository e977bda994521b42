namespace HollowHunt;

/// <summary>Takes the pictures that are missing on the cards, one after the other and when it disturbs least.</summary>
sealed class Photographer : Behaviour
{
    const int PortraitWidth = 704, PortraitHeight = 788, ViewWidth = 960, ViewHeight = 636;

    /// <summary>The share of a portrait by which the middle of a face is below its own, at most: names cover what is farther down.</summary>
    const float Lowest = .1f;

    /// <summary>Nothing moves on the screen that would be held up.</summary>
    public Func<bool> mayWork = () => true;

    protected override void OnStart()
    {
        if (Drawing.Painter != null) StartRoutine(Work());
    }

    IEnumerator<Wait> Work()
    {
        var faces = Bestiary.Monsters.Where(c => !Photographs.IsTaken(Photographs.Of(c))).ToArray();
        var places = Gazetteer.Maps.Where(m => !Photographs.IsTaken(Photographs.Of(m))).ToArray();
        (Texture Card, string Name)[] wanted = [.. faces.Select(c => (Photographs.Of(c), c.Name)), .. places.Select(m => (Photographs.Of(m), m.Name))];
        foreach (var (card, name) in wanted)
        {
            var kept = Background.Run(() => Photographs.Load(name));
            yield return Wait.Until(() => kept.IsCompleted);
            if (kept.Result is { } picture) card.Picture = picture;
        }

        faces = [.. faces.Where(c => !Photographs.IsTaken(Photographs.Of(c)))];
        var bodies = new Mesh[faces.Length][];
        _ = Background.Run(() => Parallel.For(0, faces.Length, new() { MaxDegreeOfParallelism = Math.Max(Environment.ProcessorCount / 2, 1) },
            i =>
            {
                // the card is kept, so the finest has to be there
                var meshes = faces[i].Meshes;
                _ = meshes[0].Positions;
                bodies[i] = meshes;
            }));
        for (int left = faces.Length; left > 0; left--)
        {
            int ready = -1;
            yield return Wait.Until(() => mayWork() && (ready = Array.FindIndex(bodies, body => body is not null)) >= 0);
            bodies[ready] = null;
            Show(Photographs.Of(faces[ready]), faces[ready].Name, Portrait(faces[ready]));
        }
        foreach (var map in places)
        {
            if (Photographs.IsTaken(Photographs.Of(map))) continue;

            var place = Background.Run(() => Scenery.Of(map));
            yield return Wait.Until(() => place.IsCompleted && mayWork());
            // the renderer has room for few shadows, and lamps keep theirs for two frames
            var lamps = ShadowCasters();
            foreach (var lamp in lamps) lamp.CastsShadows = false;
            for (int i = 0; i < 3; i++) yield return Wait.Frame;
            Show(Photographs.Of(map), map.Name, View(map, place.Result));
            foreach (var lamp in lamps) lamp.CastsShadows = true;
        }
    }

    static List<Light> ShadowCasters()
    {
        List<Light> all = [];
        foreach (var lamp in Drawing.Lights)
            if (lamp.CastsShadows) all.Add(lamp);
        return all;
    }

    static void Show(Texture card, string name, Picture taken)
    {
        card.Picture = taken;
        Background.Run(() => Photographs.Keep(name, taken));
    }

    Picture Portrait(Creature creature)
    {
        var body = Scenery.Body(creature, Scenery.Only("Stand", creature.Stand));
        SceneObject set = new("Studio")
        {
            Position = Studio.Place,
            Parts =
            [
                new Atmosphere
                {
                    FogDensity = 0, AmbientAbove = new(.07f, .09f, .11f), AmbientAround = new(.045f, .055f, .065f), AmbientBelow = new(.03f, .03f, .03f),
                    EyeRange = 1, Exposure = 1
                },
                body,
            ],
        };
        SceneObject.Add(set);
        var animator = body.Get<Animator>();
        animator.Advance(2.6f);
        // one from a ceiling looks down
        if (creature.Beast is { Support: Support.Ceiling }) body.Transform.LocalRotation = Quaternion.Euler(0, 0, 180);
        if (creature.Beast is { Form: Seeps }) body.Add(Soaked.OnWall());
        var bones = animator.Skeleton;
        var skull = bones.Find(creature.Beast != null ? creature.Face.Bone : Bone.Head).Value;
        var head = animator.GetBone(bones.BoneName(skull)).Position;
        float size = creature.Beast != null ? creature.Face.Height : bones.Tip(skull).Y - bones.Position(skull).Y, tall = creature.Portrait;
        // what rises above the head is shown as far as it leaves the face in its place
        float top = Math.Clamp(creature.Meshes[^1].Bounds.Max.Y - bones.Position(skull).Y, size, size + tall * .2f);

        // the face from one side, the outline from behind on both
        Lamp(new(-1.5f, .25f, .95f), new(1, .8f, .6f), 2.1f);
        Lamp(new(1.5f, .5f, -1), new(.55f, .75f, 1), 7);
        Lamp(new(-1.3f, .8f, -1.3f), new(.55f, .75f, 1), 4);
        void Lamp(Vector3 at, Color color, float strength) =>
            set.Add(new SceneObject("Lamp")
            {
                Position = head - Studio.Place + at * tall * .6f,
                Parts = [new Light { Color = color, Intensity = strength * tall * tall * .36f, Range = tall * 4 }]
            });

        const float view = 24;
        var middle = head + new Vector3(0, top - tall * .4f, 0);
        // a face may hang far below its bone
        var face = creature.Beast != null ? animator.GetBone(bones.BoneName(skull)).ToWorldPoint(creature.Face.Middle) : middle;
        middle.Y = MathF.Min(middle.Y, face.Y + tall * Lowest);
        var from = middle + Quaternion.Euler(4, 12, 0) * new Vector3(0, 0, tall / 2 / MathF.Tan(view / 2 * Maths.Radians));
        return Studio.Take(set, new(PortraitWidth, PortraitHeight), from, middle,
            new() { FieldOfView = view, Backdrop = Backdrop.Color, BackdropColor = Color.Clear });
    }

    Picture View(Map map, SceneObject place)
    {
        place.Transform.LocalPosition = Studio.Place;
        SceneObject.Add(place);
        return Studio.Take(place, new(ViewWidth, ViewHeight), map.Card.From + Studio.Place, map.Card.To + Studio.Place, new() { FieldOfView = 58 });
    }
}

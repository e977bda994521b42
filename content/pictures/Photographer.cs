using Engine;

namespace HollowHunt;

/// <summary>Takes the pictures that are missing on the cards, one after the other and when it disturbs least.</summary>
sealed class Photographer : Behaviour
{
    const int PortraitWidth = 704, PortraitHeight = 788, ViewWidth = 960, ViewHeight = 636;

    /// <summary>Far below everything else.</summary>
    static readonly Vector3 studio = new(0, -900, 0);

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
            var kept = Task.Run(() => Photographs.Load(name));
            yield return Wait.Until(() => kept.IsCompleted);
            if (kept.Result is { } picture) card.Picture = picture;
        }

        faces = [.. faces.Where(c => !Photographs.IsTaken(Photographs.Of(c)))];
        var bodies = new Mesh[faces.Length][];
        _ = Task.Run(() => Parallel.For(0, faces.Length, new() { MaxDegreeOfParallelism = Math.Max(Environment.ProcessorCount / 2, 1) }, i => bodies[i] = faces[i].Meshes));
        for (int i = 0; i < faces.Length; i++)
        {
            var (creature, own) = (faces[i], i);
            yield return Wait.Until(() => bodies[own] is not null && mayWork());
            Show(Photographs.Of(creature), creature.Name, Portrait(creature));
        }
        foreach (var map in places)
        {
            if (Photographs.IsTaken(Photographs.Of(map))) continue;

            var place = Task.Run(() => Scenery.Of(map));
            yield return Wait.Until(() => place.IsCompleted && mayWork());
            Show(Photographs.Of(map), map.Name, View(map, place.Result));
        }
    }

    static void Show(Texture card, string name, Picture taken)
    {
        card.Picture = taken;
        Task.Run(() => Photographs.Keep(name, taken));
    }

    Picture Portrait(Creature creature)
    {
        var body = Scenery.Body(creature, Scenery.Only("Stand", creature.Stand));
        SceneObject set = new("Studio")
        {
            Position = studio,
            Parts =
            [
                new Atmosphere { FogDensity = 0, AmbientAbove = new(.10f, .12f, .14f), AmbientAround = new(.07f, .08f, .09f), AmbientBelow = new(.05f, .045f, .04f), EyeRange = 1, Exposure = 1 },
                body,
            ],
        };
        SceneObject.Add(set);
        var animator = body.Get<Animator>();
        animator.Advance(2.6f);
        var head = animator.GetBone(Bone.Head).Position;
        float size = creature.Skeleton.Tip(Bone.Head).Y - creature.Skeleton.Position(Bone.Head).Y, tall = creature.Portrait;

        // the face from one side, the outline from behind on both
        Lamp(new(-1.1f, .9f, 1.5f), new(1, .86f, .7f), 1.9f);
        Lamp(new(1.5f, .5f, -1.1f), new(.55f, .75f, 1), 5);
        Lamp(new(-1.5f, .7f, -1.2f), new(.55f, .75f, 1), 3.4f);
        void Lamp(Vector3 at, Color color, float strength) =>
            set.Add(new SceneObject("Lamp") { Position = head - studio + at * tall * .6f, Parts = [new Light { Color = color, Intensity = strength * tall * tall * .36f, Range = tall * 4 }] });

        const float view = 24;
        var middle = head + new Vector3(0, size + tall * (.1f - .5f), 0);
        var from = middle + Quaternion.Euler(4, 12, 0) * new Vector3(0, 0, tall / 2 / MathF.Tan(view / 2 * Maths.Radians));
        return Take(set, new(PortraitWidth, PortraitHeight), from, middle, new() { FieldOfView = view, Backdrop = Backdrop.Color, BackdropColor = Color.Clear });
    }

    Picture View(Map map, SceneObject place)
    {
        place.Transform.LocalPosition = studio;
        SceneObject.Add(place);
        return Take(place, new(ViewWidth, ViewHeight), map.Card.From + studio, map.Card.To + studio, new() { FieldOfView = 58 });
    }

    static Picture Take(SceneObject set, RenderTexture film, Vector3 from, Vector3 to, Camera camera)
    {
        camera.Target = film;
        camera.Enabled = false;
        SceneObject eye = new("Camera") { camera, new ScreenEffects { Vignette = 0 } };
        set.Add(eye);
        eye.Transform.SetPose(from, Quaternion.Look(to - from));

        // other moons shine everywhere
        List<(Light Light, float Before)> moons = [];
        foreach (var light in Drawing.Lights)
            if (light.Kind == LightKind.Directional && !light.Transform.IsBelow(set.Transform)) moons.Add((light, light.Intensity));
        foreach (var (moon, _) in moons) moon.Intensity = 0;
        camera.Draw();
        foreach (var (moon, before) in moons) moon.Intensity = before;

        var picture = film.Read();
        set.DestroyNow();
        return picture;
    }
}

/*
 * Shows each way of holding a thing twice, at rest and ready, with a plain stick in place of the
 * thing. Build makes a body and a separate stick for each pair and links them through a Holder.
 * Each frame the Holder sets the animator's parameters, and after the frame it reads the hand
 * bones and lays the stick into them.
 */
namespace HollowHunt;

/// <summary>A row of people for each way to hold a thing: carried in front, aimed behind. To see how arms look.</summary>
public static class Armed
{
    public static readonly SceneRecipe Recipe = new("Armed", Build);

    const float Apart = 1.25f;

    /// <summary>
    /// The origin is the grip: the stick reaches 8 centimetres behind it and 52 ahead along z.
    /// </summary>
    static readonly Mesh stick = new MeshBuilder().Box(new(0, 0, .22f), new(.03f, .03f, .6f)).Build("Stick");
    static readonly Material orange = new() { Surface = SurfaceKind.Metal, Color = new(.9f, .45f, .2f) },
        floor = new() { Surface = SurfaceKind.Concrete, Color = new(.45f, .45f, .43f) };

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air")
        {
            new Atmosphere { AmbientAbove = new(.45f, .48f, .52f), AmbientAround = new(.35f, .37f, .4f), AmbientBelow = new(.2f, .2f, .2f) }
        };
        yield return new("Sun")
        {
            Angles = new(42, 150, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = .9f, CastsShadows = true }]
        };
        yield return new("Floor") { new MeshRenderer { Mesh = new MeshBuilder().Box(new(0, -.5f, 0), new(60, 1, 20)).Build("Floor"), Material = floor } };

        var ways = Holds.All;
        for (int i = 0; i < ways.Length; i++)
            foreach (bool ready in new[] { false, true })
            {
                var body = Scenery.Body(Survivor.Creature, Survivor.Creature.States);
                SceneObject thing = new("Thing") { new MeshRenderer { Mesh = stick, Material = orange } };
                body.Add(new Holder { Way = ways[i], Ready = ready, Thing = thing.Transform });
                // The columns are centred on x 0 by their number. Those at rest stand at z -3,
                // nearer to the camera, and those ready at z 0.
                yield return new(ways[i].Name) { Position = new((i - ways.Length / 2) * Apart, 0, ready ? 0 : -3), Angles = new(0, 235, 0), Parts = [body] };
                // Stands in the scene by itself, not below the body, because Holder gives it its
                // pose in the world.
                yield return thing;
            }
        yield return new("Eye") { Tag = "MainCamera", Position = new(0, 1.6f, -9), Parts = [new Camera { FieldOfView = 50 }, new SoundListener()] };
    }

    /// <summary>Asks for its way to hold, and has a stick lie in the hands as a thing would.</summary>
    sealed class Holder : Behaviour
    {
        public Holding Way;
        public bool Ready;
        public Transform Thing;

        protected override void OnFrame()
        {
            var animator = Get<Animator>();
            animator.SetFloat(Way.Parameter, Way.Id);
            animator.SetBool("Aiming Mode Active", Ready);
        }

        protected override void OnAfterFrame()
        {
            bool leftHanded = Way.Arms == Holding.Left;
            // The left hand mirrors the right, so the sideways part of fingers and palm changes
            // sign with it: (1, -1) and (-1, -1) for the right hand, (-1, -1) and (1, -1) for the
            // left. The two are at right angles either way.
            int side = leftHanded ? -1 : 1;
            var hand = Get<Animator>().GetBone(leftHanded ? Bone.LeftHand : Bone.RightHand);
            var other = Get<Animator>().GetBone(Bone.LeftHand);
            // at rest the fingers point outwards and down, and the thumb ahead
            Vector3 fingers = hand.ToWorldDirection(new Vector3(side, -1, 0).Normalized), thumb = hand.ToWorldDirection(Vector3.Forward),
                palm = hand.ToWorldDirection(new Vector3(-side, -1, 0).Normalized);
            // Long guns point from the holding hand to the left one, so the stick passes through
            // both. Blades follow the thumb, loads and shields the palm, and a launcher the body
            // itself, whatever the hand does. The rest follow the fingers.
            var along = Way.Name switch
            {
                "Rifle" or "Shotgun" => (other.Position - hand.Position).Normalized,
                "Blade" or "Long Blade" => thumb,
                "Load" or "Shield" => palm,
                "Launcher" => Transform.Forward,
                _ => fingers,
            };
            // Moved 8 centimetres along the fingers and 3 out of the palm, from the wrist into the
            // grip.
            Thing.SetPose(hand.Position + fingers * .08f + palm * .03f, Quaternion.Look(along));
        }
    }
}

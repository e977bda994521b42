/*
 * Weighs what the engine costs on top of Jitter2. The same rolling ground, capsules and boxes are
 * built twice, as scene objects and as bodies in a bare Jitter2 world, and each builder returns an
 * action that plays one step of its own copy. Both take places, speeds, ray directions and ground
 * from the same helpers, so a change there reaches both. Sizes, masses and frictions are set in
 * each builder apart and have to agree, or the ratio compares unlike work.
 */
using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace HollowHunt.Bench;

/// <summary>A crowded map, played by the engine and, side by side with it, by nothing but its physics library.</summary>
sealed class Physics : Room
{
    const int Side = 100, Characters = 100, Boxes = 500, Rays = 1500;

    public override void Measure()
    {
        var engine = Engine();
        var library = Library();
        // until the boxes lie still
        for (int i = 0; i < 300; i++)
        {
            engine();
            library();
        }
        Measure($"{Characters} characters, {Boxes} boxes, {Rays} rays, {Side * Side * 2} triangles: a step", 4, "ms", () => Milliseconds(engine));
        Measure("the same, in times of what the library alone takes", 2, "times", () => Milliseconds(engine) / Milliseconds(library));
        Measure("the same, allocated in a step", 0, "bytes", () => Bytes(engine));
        // The current scene is shared, so its objects have to go once the figures are taken. They
        // are copied first, so that destroying them can't disturb the loop.
        foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
    }

    static Vector3 PlaceOf(int character) => new(character % 10 * 8 - 36, 2, character / 10 * 8 - 36);
    /// <summary>
    /// Rows of 25, so 500 boxes fill 20 of them: box 27 is third in the second row, at (-33.4, 4,
    /// -34).
    /// </summary>
    static Vector3 PlaceOfBox(int box) => new(box % 25 * 3.3f - 40, 4 + box % 3, box / 25 * 4 - 38);
    /// <summary>
    /// Always 3 long and level, turning full circle in about 628 steps; the character's number
    /// shifts the angle, so that they don't all walk the same way.
    /// </summary>
    static Vector3 SpeedOf(int character, int step) => 3 * new Vector3(MathF.Sin(step * .01f + character), 0, MathF.Cos(step * .01f + character));
    static Vector3 DirectionOf(int ray) => new(.1f * (ray % 7), -1, 0);

    static Mesh Ground()
    {
        Mesh mesh = new() { Positions = new Vector3[(Side + 1) * (Side + 1)], Triangles = new int[Side * Side * 6] };
        for (int i = 0; i < mesh.Positions.Length; i++)
        {
            float x = i % (Side + 1), z = i / (Side + 1);
            mesh.Positions[i] = new(x - Side / 2, MathF.Sin(x * .3f) * .5f + MathF.Cos(z * .23f) * .5f, z - Side / 2);
        }
        for (int i = 0; i < Side * Side; i++)
        {
            // Corners of one cell, a row being Side + 1 points long: cell 0 has a = 0 and b = 101,
            // which gives 0, 101, 1 and 1, 101, 102. Both triangles wind alike.
            int a = i / Side * (Side + 1) + i % Side, b = a + Side + 1;
            ((ReadOnlySpan<int>)[a, b, a + 1, a + 1, b, b + 1]).CopyTo(mesh.Triangles.AsSpan(i * 6));
        }
        mesh.Changed();
        return mesh;
    }

    static SceneObject Box(int index)
    {
        SceneObject box = new("box") { new Body(), new BoxCollider { Size = new(.8f) } };
        box.Transform.Position = PlaceOfBox(index);
        return box;
    }

    static Action Engine()
    {
        Scenes.Current.Add(new("ground") { new MeshCollider { Mesh = Ground() } });
        List<Body> characters = [];
        for (int i = 0; i < Characters; i++)
        {
            characters.Add(new() { Mass = 80, Locks = Locks.Rotation, Smooth = true });
            Scenes.Current.Add(new("character") { characters[i], new CapsuleCollider { Radius = .4f, Height = 1.8f, Material = new() { Friction = 0 } } });
            characters[i].Transform.Position = PlaceOf(i);
        }
        for (int i = 0; i < Boxes; i++) Scenes.Current.Add(Box(i));

        int step = 0;
        return () =>
        {
            step++;
            // Only the level part is set; the upward speed is kept, so that falling goes on from
            // step to step.
            for (int i = 0; i < Characters; i++) characters[i].Velocity = SpeedOf(i, step).WithY(characters[i].Velocity.Y);
            // Fifteen rays to a character, their starts .1 apart. Without "global::" the name
            // would mean the method Engine of this class.
            for (int i = 0; i < Rays; i++)
                global::Engine.Physics.Ray(characters[i % Characters].Position + new Vector3(.1f * (i / Characters), 0, 0), DirectionOf(i), out _, 5);
            GameLoop.Frame(Time.PhysicsStep);
        };
    }

    static Action Library()
    {
        World world = new();
        var ground = world.CreateRigidBody();
        ground.MotionType = MotionType.Static;
        var mesh = Ground();
        ground.AddShapes(TriangleShape.CreateAllShapes(TriangleMesh.Create<Vector3>(mesh.Positions, mesh.Triangles)), MassInertiaUpdateMode.Preserve);
        List<RigidBody> characters = [];
        for (int i = 0; i < Characters; i++)
        {
            var character = world.CreateRigidBody();
            // The length is that between the round ends: 1 + 2 * .4 makes the 1.8 of the engine's
            // capsule.
            character.AddShape(new CapsuleShape(.4f, 1));
            // After the shape, since adding one works out the mass anew.
            character.SetMassInertia(80);
            character.AllowedMotion = MotionAxes.Linear;
            character.Position = PlaceOf(i);
            character.Friction = 0;
            characters.Add(character);
        }
        for (int i = 0; i < Boxes; i++)
        {
            var box = world.CreateRigidBody();
            box.AddShape(new BoxShape(.8f));
            box.Position = PlaceOfBox(i);
            box.Friction = .6f;
        }

        int step = 0;
        return () =>
        {
            step++;
            for (int i = 0; i < Characters; i++) characters[i].Velocity = SpeedOf(i, step).WithY(characters[i].Velocity.Y);
            for (int i = 0; i < Rays; i++)
                world.DynamicTree.RayCast(characters[i % Characters].Position + new JVector(.1f * (i / Characters), 0, 0), DirectionOf(i), 5, null,
                    null, out _, out _, out _);
            world.Step(Time.PhysicsStep, multiThread: false);
        };
    }
}

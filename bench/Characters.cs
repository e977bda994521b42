/*
 * Measures what a hundred walking characters cost in a physics step, and what they allocate. They
 * get their direction straight from Frame through Move, without a mind or a path, and the game
 * loop then moves them. Everything in the scene is destroyed at the end.
 */
namespace HollowHunt.Bench;

/// <summary>Characters that walk about between steps and slopes, without a mind.</summary>
sealed class Characters : Room
{
    const int Count = 100;

    public override void Measure()
    {
        Scenes.Current.Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        // The slabs tilt by 0, 6 and 12 degrees in turn; a flat one makes a step of .15 m.
        for (int i = 0; i < 60; i++) Scenes.Current.Add(new("Slab")
        {
            Position = new(i % 8 * 10 - 35, .05f, i / 8 * 10 - 35), Angles = new(i % 3 * 6, 0, 0), Parts = [new BoxCollider { Size = new(3, .2f, 3) }]
        });

        playerController[] all = new playerController[Count];
        AINavMeshMoveInfo wish = new();
        for (int i = 0; i < Count; i++)
        {
            all[i] = new() { usedByAI = true };
            var character = CharacterTemplate.Make("Walker", Survivor.Creature, all[i]);
            // each touch of a sole is an event, and events may allocate
            foreach (var foot in character.GetAllBelow<footStep>(true)) foot.SceneObject.Active = false;
            character.Transform.Position = new(i % 10 * 8 - 36, .5f, i / 10 * 8 - 36);
            Scenes.Current.Add(character);
        }

        int step = 0;
        void Frame()
        {
            step++;
            for (int i = 0; i < Count; i++)
            {
                // Sine and cosine give a direction of length 1 that turns by .01 radians a step, a
                // full circle in some 628 steps. Adding i sends neighbours different ways.
                wish.moveInput = new(MathF.Sin(step * .01f + i), 0, MathF.Cos(step * .01f + i));
                all[i].Move(wish);
            }
            GameLoop.Frame(Time.PhysicsStep);
        }
        for (int i = 0; i < 200; i++) Frame();
        // The time is for one character, so .05 ms allows 5 ms for all; the bytes below are for
        // the whole frame.
        Measure("a walking character: its steps, its body and its animation", .05, "ms", () => Milliseconds(Frame) / Count);
        Measure("the same, allocated in a frame", 0, "bytes", () => Bytes(Frame));
        foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
    }
}

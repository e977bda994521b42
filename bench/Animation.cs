/*
 * Times and weighs a hundred animators that are advanced by hand, without a frame of the game
 * loop, and then the making of a clip from its keys.
 */
namespace HollowHunt.Bench;

class Animation : Room
{
    public override void Measure()
    {
        List<Animator> hunters = [];
        for (int i = 0; i < 100; i++)
        {
            Animator hunter = new() { Machine = Survivor.Creature.States, ApplyRootMotion = true };
            Scenes.Current.Add(new SceneObject("Hunter") { hunter });
            hunter.SetFloat("Forward", .4f + i * .01f); // between two gaits, at a different moment each
            hunter.Advance(i * .1f);
            hunters.Add(hunter);
        }
        void Frame()
        {
            foreach (var hunter in hunters) hunter.Advance(1 / 60f);
        }
        Measure("100 moving bodies, one frame", 3, "ms", () => Milliseconds(Frame));
        Measure("100 moving bodies, memory of one frame", 0, "bytes", () => Bytes(Frame));
        foreach (var hunter in hunters) hunter.SceneObject.DestroyNow();

        // The counter gives each round a clip with a name of its own: Lurch 0, Lurch 1 and so on.
        int number = 0;
        Measure("a movement drawn from its keys", 20, "ms", () => Milliseconds(() => ((Gait)Prowls.Lurch with { Name = $"Lurch {number++}" }).ToClip()));
    }
}

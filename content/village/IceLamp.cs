namespace HollowHunt;

/// <summary>A lamp on a scaffold in the frozen stream: a rope leads up, and a chute down.</summary>
static class IceLamp
{
    const float Wide = 2.4f, ToRope = 2.1f, Above = 3.6f;

    static readonly Material boards = new() { Surface = SurfaceKind.Planks, Color = new(.42f, .3f, .2f), Wear = .6f };

    /// <param name="at">On the ice; the chute goes ahead.</param>
    public static void Put(Site at, objectiveEventSystem errand, checkpointSystem all)
    {
        float high = Sliding.High, edge = Wide / 2, rope = -edge - ToRope;
        at.Block(boards, new(0, high - .08f, 0), new(Wide, .16f, Wide), Ground.Wood);
        foreach (int x in (int[])[-1, 1])
        {
            foreach (int z in (int[])[-1, 1])
                at.Block(Stuffs.Oak, new(x * (edge - .1f), high / 2, z * (edge - .1f)), new(.16f, high, .16f), Ground.Wood);
            at.At(x * (edge - .05f), high, 0).Turned(90).Railing(Stuffs.Oak, Wide, .95f);
            // a gallows that bears the rope
            Vector3 top = new(x * (edge - .1f), high + Above, -edge + .1f);
            at.Block(Stuffs.Oak, top.WithY(high + Above / 2), new(.16f, Above, .16f), Ground.Wood);
            at.Rod(Stuffs.Oak, top, new(0, high + Above, rope - .3f), .13f)
                .Rod(Stuffs.Oak, top - Vector3.UnitY * 1.4f, new(x * .6f, high + Above, rope / 2 - .9f), .08f);
        }
        Ropes.Rope(at.At(0, high + Above, rope), high + Above - .35f, 1.7f);
        Sliding.Chute(at.At(0, high + .02f, edge));
        StreetLamp.Put(at.At(edge - .5f, high, -edge + .5f).Turned(180), errand, all, "Lamp over the ice", "Sliding");
    }
}

/*
 * Lays out each entry of Things.All on a table, and hangs a second copy of the shorter and lighter
 * ones on a rack behind it. A thing and its copy share the same x, and the table grows with the
 * number of things.
 */
namespace HollowHunt;

/// <summary>All things there are, on a table to be looked at and pushed about, and on a rack behind it.</summary>
sealed class Handling : Capability
{
    const float High = .9f, Step = .75f;

    static readonly Material planks = new() { Surface = SurfaceKind.Planks, Color = new(.5f, .38f, .26f) }, felt = new() { Surface = SurfaceKind.Cloth, Color = new(.16f, .26f, .2f) };

    public override string Name => "Things";

    /// <summary>
    /// Four things would need 3.5 metres and get the least length of 4; ten get 8.
    /// </summary>
    static float Length => MathF.Max(Things.All.Length * Step + .5f, 4);

    public override Corner Corner => new(Length + 3, 8, at =>
    {
        at.Block(planks, new(0, High - .05f, 3), new(Length, .1f, 1.1f), Ground.Wood).Box(felt, new(0, High + .002f, 3), new(Length - .1f, .01f, 1));
        // The last pair of legs stands at Length / 2 - .2, so the bound leaves .2 for rounding.
        for (float x = -Length / 2 + .2f; x <= Length / 2; x += (Length - .4f) / 3)
            foreach (float z in (float[])[2.6f, 3.4f]) at.Box(Stuffs.Oak, new(x, High / 2 - .05f, z), new(.1f, High - .1f, .1f));
        at.Block(planks, new(0, 1.3f, 5.5f), new(Length, 2.6f, .12f), Ground.Wood).Box(Stuffs.Oak, new(0, 2.65f, 5.5f), new(Length + .3f, .12f, .3f));

        for (int i = 0; i < Things.All.Length; i++)
        {
            var thing = Things.All[i];
            // Centred on the table: four things lie at -1.125, -.375, .375 and 1.125.
            float x = (i + .5f) * Step - Things.All.Length * Step / 2;
            var loose = thing.MakeLoose();
            // Wherever its own origin is, its lowest point comes to .93, just over the felt, whose
            // top is at .907.
            loose.Transform.SetLocalPose(new(x, High + .03f - thing.Solid.Min(part => part.Min.Y), 3), Quaternion.Euler(0, -90, 0));
            at.Put(loose);
            // what fits hangs on the rack as well
            if (thing.Solid.Max(part => part.Max.Z) - thing.Solid.Min(part => part.Min.Z) > 1.2f || thing.Weight > 6) continue;

            var hung = thing.Make();
            hung.Transform.SetLocalPose(new(x, 1.6f, 5.36f), Quaternion.Euler(0, -90, 0));
            at.Put(hung);
            foreach (float beside in (float[])[-.06f, .06f]) at.Tube(Stuffs.Iron, new(x + beside, 1.55f, 5.45f), new(x + beside, 1.57f, 5.3f), .008f, sides: 5);
        }
    });
}

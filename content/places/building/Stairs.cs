namespace HollowHunt;

public static class Stairs
{
    /// <summary>Goes up ahead from the spot, as wide as told.</summary>
    /// <param name="soffit">What whoever stands under it sees between its beams.</param>
    public static Site Flight(this Site at, Material material, float width, float rise, float run, Ground underfoot = Ground.Concrete,
        Material soffit = null)
    {
        int steps = Math.Max(1, (int)MathF.Round(rise / .18f));
        float high = rise / steps, deep = run / steps;
        // what bears the steps hides them from below, and they hide it from above
        for (int i = 0; i < steps; i++)
            at.Box(material, new(0, high * (i + .5f) - .03f, deep * (i + .5f)), new(width, high + .06f, deep + .03f),
                static side => side.Y >= 0 && side.Z <= 0);

        // feet go up a slope through the middle of the steps, which is smoother
        float slope = MathF.Atan2(rise, run) * Maths.Degrees, length = MathF.Sqrt(rise * rise + run * run);
        var below = at.Turned(pitch: -slope);
        below.Box(material, new(0, -.14f, length / 2), new(width - .004f, .26f, length), static side => side.Y <= 0);
        if (soffit is not null) below.Box(soffit, new(0, -.273f, length / 2), new(width - .1f, .01f, length - .1f), static side => side.Y < 0);
        // who stands under it sees beams, and not one large board
        foreach (int side in (int[])[-1, 0, 1])
            below.Box(material, new(side * (width / 2 - .09f), -.31f, length / 2), new(side == 0 ? .07f : .12f, side == 0 ? .08f : .1f, length - .2f),
                static side => side.Y <= 0);
        for (float z = .5f; z < length - .3f; z += .8f)
            below.Box(material, new(0, -.29f, z), new(width - .2f, .05f, .09f), static side => side.X == 0 && side.Y <= 0);
        at.At(0, 0, -deep / 2).Turned(pitch: -slope).Solid(new(0, -.15f, length / 2), new(width, .3f, length), underfoot);
        return at.Solid(new(0, rise - .15f, run - deep / 4), new(width, .3f, deep / 2), underfoot);
    }

    /// <summary>Across the spot, along its X.</summary>
    public static Site Railing(this Site at, Material metal, float width, float height = 1.05f)
    {
        at.Tube(metal, new(-width / 2, height, 0), new(width / 2, height, 0), .03f, sides: 4)
            .Tube(metal, new(-width / 2, height * .55f, 0), new(width / 2, height * .55f, 0), .018f, sides: 4);
        int posts = Math.Max(1, (int)MathF.Round(width / 1.6f));
        for (int i = 0; i <= posts; i++) at.Rod(metal, new(-width / 2 + width * i / posts, 0, 0), new(-width / 2 + width * i / posts, height, 0), .05f);
        return at.Solid(new(0, height / 2, 0), new(width, height, .08f), Ground.Metal);
    }
}

using static Engine.Shape;

namespace HollowHunt;

/// <summary>What stands in old gardens.</summary>
public static class Garden
{
    static readonly Material marble = new() { Surface = SurfaceKind.Concrete, Color = new(.72f, .73f, .7f), Size = 3, Wear = .7f };

    static readonly Material stem = new() { Surface = SurfaceKind.Bark, Color = new(.36f, .23f, .15f) };

    static readonly Lazy<Mesh[]> mourner = new(() => Mourner().Build());

    /// <summary>Somebody in a veil, on a plinth.</summary>
    public static Site Statue(this Site at)
    {
        at.Box(Stuffs.Stone, new(0, .12f, 0), new(1.1f, .24f, 1.1f)).Box(Stuffs.Stone, new(0, .55f, 0), new(.8f, .7f, .8f))
            .Box(Stuffs.Stone, new(0, .94f, 0), new(.95f, .1f, .95f)).Solid(new(0, 1.2f, 0), new(.95f, 2.4f, .95f));
        at.Put(new("Statue") { Position = new(0, .98f, 0), Parts = [new MeshRenderer { Meshes = [mourner.Value[0], .. mourner.Value], Material = marble }] });
        return at;
    }

    static Sculpture Mourner()
    {
        // nobody looks at stone as closely as at a face
        Sculpture body = new() { Scale = 2.5f, Corners = 5000, Levels = 4 };
        Clay stone = new(new(.9f, .9f, .88f)) { Blend = .06f, Relief = .012f, Grain = new(.05f, .5f, .05f), Folds = .8f },
            smooth = stone with { Relief = 0, Blend = .03f };
        body.Add(stone, Cone(new(0, 0, 0), new(0, 1, .02f), .34f, .19f, .05f), Limb(new(0, .95f, .02f), new(0, 1.32f, 0), .19f, .17f).Wide(1.25f));
        body.BothSides(side =>
        {
            side.Add(stone, Limb(new(-.2f, 1.32f, 0), new(-.27f, 1.02f, .1f), .08f, .08f));
            side.Add(smooth, Limb(new(-.27f, 1.02f, .1f), new(-.05f, 1.3f, .24f), .07f, .045f),
                Limb(new(-.05f, 1.3f, .24f), new(-.035f, 1.47f, .2f), .042f, .03f));
        });
        body.Add(smooth, Ball(new Vector3(0, 1.58f, .07f), new Vector3(.1f, .135f, .12f)));
        body.Add(stone, Limb(new(0, 1.63f, .02f), new(0, 1.3f, -.1f), .14f, .2f), Cone(new(0, .75f, -.12f), new(0, 1.5f, -.06f), .27f, .16f, .05f));
        return body;
    }

    public static Site Urn(this Site at)
    {
        at.Box(Stuffs.Stone, new(0, .3f, 0), new(.5f, .6f, .5f)).Tube(Stuffs.Stone, new(0, .6f, 0), new(0, .75f, 0), .18f, .08f)
            .Tube(Stuffs.Stone, new(0, .75f, 0), new(0, 1.15f, 0), .1f, .3f, 14).Tube(Stuffs.Stone, new(0, 1.15f, 0), new(0, 1.22f, 0), .34f, sides: 14);
        return at.Solid(new(0, .6f, 0), new(.5f, 1.2f, .5f));
    }

    /// <summary>Leaves and shoots that stand out of a hedge, from the spot to its right between two heights, and over its top.</summary>
    public static Site Sprigs(this Site at, Material leaves, float width, float low, float high)
    {
        const float rows = .9f, tall = .2f;
        Vector3 right = new(width, 0, 0);
        at.Leaves(leaves, new(0, high - .05f, 0), right, new(0, Shoots, 0)).Leaves(leaves, new(0, high - .03f, 0), right, new(0, tall * .6f, -tall * .6f));
        // those above the eyes are seen from below, the others from above
        for (float y = high - rows; y > low + .2f; y -= rows)
        {
            if (y > 1.5f) at.Leaves(leaves, new(0, y, 0), right, new(0, tall * .8f, -tall * .45f));
            else at.Leaves(leaves, new(width, y, 0), -right, new(0, -tall * .8f, -tall * .45f));
        }
        return at;
    }

    /// <summary>Sprigs where a hedge ends: at its left with -1, at its right with 1.</summary>
    public static Site SprigsAtEnd(this Site at, Material leaves, int side, float deep, float low, float high)
    {
        Vector3 up = new(0, high - low, 0), back = new(0, 0, deep), aside = new(side * Shoots * .6f, 0, -.06f);
        Vector3 corner = new(0, high - .05f, 0), over = new(side * .08f, Shoots, 0), forth = new(side * .06f, 0, -Shoots * .6f), lit = new(side, 0, 0);
        return side < 0
            ? at.Leaves(leaves, new(0, low, 0), up, aside).Leaves(leaves, new(0, high, 0), -up, forth, lit).Leaves(leaves, corner + back, -back, over, lit)
            : at.Leaves(leaves, new(0, high, 0), -up, aside).Leaves(leaves, new(0, low, 0), up, forth, lit).Leaves(leaves, corner, back, over, lit);
    }

    /// <summary>A dead hedge, from the spot to its right between two heights: stems, and the leaves that haven't fallen yet.</summary>
    public static Site Thicket(this Site at, Material leaves, float width, float low, float high)
    {
        const float apart = .42f, deep = .42f;
        foreach (float z in (float[])[.02f, deep])
            at.Leaves(leaves, new(0, low, z), new(width, 0, 0), new(0, (high - low) * (z < .1f ? .5f : .86f), 0));
        int stems = Math.Max(1, (int)(width / apart));
        for (int i = 0; i < stems; i++)
        {
            float x = (i + at.Luck(.2f, .8f, i)) * width / stems, z = at.Luck(.05f, deep, i + 40), leans = at.Luck(-.22f, .22f, i + 80);
            Vector3 fork = new(x + leans * .4f, float.Lerp(low, high, at.Luck(.35f, .6f, i + 120)), z);
            Vector3 tip = new(x + leans, high + at.Luck(-.3f, .25f, i + 160), z);
            at.Tube(stem, new(x, low, z), fork, .035f, .026f, 4, false).Tube(stem, fork, tip, .026f, .006f, 4, false);
            foreach (int side in (int[])[-1, 1])
            {
                Vector3 twig = new(side * at.Luck(.2f, .5f, i + side + 200), at.Luck(.1f, .7f, i + side + 240), at.Luck(-.28f, .1f, i + side + 280));
                at.Tube(stem, Vector3.Lerp(fork, new(x, low, z), side * .2f + .25f), fork + twig, .017f, .004f, 4, false);
            }
        }
        return at;
    }

    /// <summary>How far the longest shoots stand out.</summary>
    const float Shoots = .36f;

    /// <summary>A yew cut into balls, one over the other.</summary>
    public static Site Topiary(this Site at, Material leaves)
    {
        at.Tube(Stuffs.Bark, default, new(0, 2.6f, 0), .05f, sides: 6).Ball(leaves, new(0, .55f, 0), new(.95f, .9f, .95f))
            .Ball(leaves, new(0, 1.45f, 0), new(.72f)).Ball(leaves, new(0, 2.15f, 0), new(.5f)).Ball(leaves, new(0, 2.65f, 0), new(.28f));
        return at.Solid(new(0, .8f, 0), new(.6f, 1.6f, .6f), Ground.Grass);
    }

    /// <summary>A gap in a hedge, as deep as somebody who stands in it.</summary>
    public static Site Hollow(this Site at, Material leaves, float hedge)
    {
        at = at.At(0, 0, -hedge);
        at.Plate(Hideouts.Black, new(0, .9f, .02f), .72f, 1.8f);
        for (int i = 0; i < 15; i++)
        {
            // from one foot of the gap over its top to the other
            float share = i / 14f, angle = (share * 1.16f - .08f) * MathF.PI;
            at.Ball(leaves, new(-MathF.Cos(angle) * .44f, .75f + MathF.Sin(angle) * 1.1f, 0), new(at.Luck(.2f, .34f, i), at.Luck(.26f, .42f, i + 20), .16f), 7);
        }
        at.Ribbon(new(.43f, 1.25f, .2f));
        return at.At(0, 0, .42f).Hideout(new(0, 1.5f, -.2f), Hideouts.Leafage());
    }

    /// <summary>A post with a light in a cage, beside the way.</summary>
    public static Site Lantern(this Site at, Color color, float strength = 6, float range = 11, bool failing = false)
    {
        at.Tube(Stuffs.Iron, default, new(0, 2.3f, 0), .05f, .035f, 8).Tube(Stuffs.Iron, default, new(0, .25f, 0), .11f, .06f, 8)
            .Tube(Stuffs.Iron, new(0, 2.62f, 0), new(0, 2.8f, 0), .2f, .02f, 6)
            .Box(Stuffs.Glow(color * 4), new(0, 2.45f, 0), new(.13f, .22f, .13f));
        for (int i = 0; i < 4; i++) at.Turned(i * 90 + 45).Box(Stuffs.Iron, new(0, 2.46f, .15f), new(.02f, .34f, .02f));
        at.Solid(new(0, 1.2f, 0), new(.14f, 2.4f, .14f), Ground.Metal);
        return strength > 0 ? at.Shine(2.5f, color, strength, range, failing, 164) : at;
    }

    /// <summary>A needle of stone higher than the hedges, with a light on its top to go by.</summary>
    public static Site Obelisk(this Site at, Color color)
    {
        at.Box(Stuffs.Stone, new(0, .3f, 0), new(1.1f, .6f, 1.1f)).Turned(45).Tube(Stuffs.Stone, new(0, .6f, 0), new(0, 7.2f, 0), .6f, .3f, 4);
        at.Tube(Stuffs.Iron, new(0, 7.2f, 0), new(0, 7.4f, 0), .12f, .36f, 10).Ball(Stuffs.Glow(color * 4), new(0, 7.6f, 0), new(.42f, .55f, .42f), 10)
            .Solid(new(0, 1.5f, 0), new(1, 3, 1));
        return at.At(.1f, 0, 0).Shine(7.3f, color, 40, 16, angle: 150, haze: .3f);
    }

    /// <summary>A round roof on columns with a lamp under it.</summary>
    public static Site Pavilion(this Site at)
    {
        for (int i = 0; i < 8; i++)
        {
            var post = at.Turned(i * 45 + 22.5f).At(0, 0, 2.5f);
            post.Tube(marble, default, new(0, 3, 0), .15f, .12f, 10).Box(marble, new(0, .08f, 0), new(.42f, .16f, .42f))
                .Box(marble, new(0, 2.95f, 0), new(.38f, .12f, .38f)).Solid(new(0, 1.5f, 0), new(.3f, 3, .3f));
            at.Turned(i * 45 + 45).Box(marble, new(0, 3.16f, 2.32f), new(2.1f, .32f, .34f));
        }
        at.Tube(Stuffs.Iron, new(0, 3.3f, 0), new(0, 3.9f, 0), 2.75f, 2, 24, false).Tube(Stuffs.Iron, new(0, 3.9f, 0), new(0, 4.5f, 0), 2, .3f, 24, false)
            .Tube(Stuffs.Iron, new(0, 4.4f, 0), new(0, 5.4f, 0), .12f, .02f, 6);
        at.Tube(Stuffs.Dark, new(0, 3.32f, 0), new(0, 3.34f, 0), 2.7f, sides: 24);
        return at.HangingLamp(2.5f, .8f, Lamps.Flame, 30, 18, haze: .7f);
    }

    /// <summary>A basin in which no water has been for years.</summary>
    public static Site Fountain(this Site at)
    {
        for (int i = 0; i < 12; i++) at.Turned(i * 30).Block(Stuffs.Stone, new(0, .28f, 1.9f), new(1.05f, .56f, .3f));
        at.Tube(Stuffs.Stone, default, new(0, .05f, 0), 1.8f, sides: 20).Tube(Stuffs.Stone, default, new(0, 1, 0), .3f, .16f, 12)
            .Tube(Stuffs.Stone, new(0, 1, 0), new(0, 1.2f, 0), .2f, .8f, 16).Tube(Stuffs.Stone, new(0, 1.2f, 0), new(0, 1.75f, 0), .12f, .08f, 10)
            .Tube(Stuffs.Stone, new(0, 1.75f, 0), new(0, 1.88f, 0), .1f, .4f, 14);
        return at.Solid(new(0, .9f, 0), new(.8f, 1.8f, .8f));
    }
}

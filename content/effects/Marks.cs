/*
 * Paints bullet holes, wounds, soot and blood in code and turns them into templates that can be
 * laid on a surface. Kind runs a painter once for each variant, puts the results in one shared
 * texture and makes a template for each slice of it. A painter takes a point measured from the
 * middle and a seed, and gives light, cover and tint to Change, which packs them into a colour for
 * the stain shader. Small marks get a quad from Flat, large ones a Draped that fits itself to the
 * ground. Footprints builds on Change and Flat too, so altering either also alters prints.
 */
using static HollowHunt.Paintings;

namespace HollowHunt;

/// <summary>
/// What stays on surfaces: holes by what was hit, soot and blood. The pictures say how the light changes there: half
/// bright leaves it as it is.
/// </summary>
public static class Marks
{
    public static readonly SceneObject[]
        InWood = Kind("Hole in wood", .16f, (p, seed) =>
        {
            // splinters stand along the grain
            float fibres = Clouds(new(p.X * 9, p.Y * 1.3f + seed), seed, 3), far = new Vector2(p.X * 1.5f, p.Y * (.62f + .5f * fibres)).Length();
            // Noise less .5 moves an edge both ways, and noise of .5 leaves it in place. The torn
            // edge takes .55 of it and the hole only .1, so the wood frays widely around a fairly
            // round hole.
            float hole = Soft(.32f, .22f, p.Length() + (fibres - .5f) * .1f), torn = Soft(.62f, .4f, far + (fibres - .5f) * .55f);
            return Change(hole > .5f ? .03f : 1.15f + 1.4f * fibres - .9f * Soft(.34f, .2f, p.Length()), MathF.Max(hole, torn), new(1, .93f, .8f));
        }),
        InMetal = Kind("Hole in metal", .1f, (p, seed) =>
        {
            float rough = Clouds(p * 3, seed, 3), far = p.Length() + (rough - .5f) * .1f;
            // the dent is dark above and bright below; bare metal shines around the hole
            float hole = Soft(.26f, .21f, far), rim = Soft(.44f, .36f, far), dent = Soft(.95f, .4f, far);
            // The hole is tested first because rim is high inside it as well. In the dent, at half
            // strength, a p.Y of .6 gives a light of about .72 and -.6 about 1.17.
            float light = hole > .5f ? .02f : rim > .5f ? 1.9f - .9f * p.Y : 1 - dent * p.Y * .75f - .12f * dent;
            return Change(light, MathF.Max(rim, dent), Color.White);
        }),
        InConcrete = Kind("Hole in concrete", .15f, (p, seed) =>
        {
            float chips = Clouds(p * 3.4f, seed, 4), angle = MathF.Atan2(p.Y, p.X), far = p.Length() + (chips - .5f) * .62f;
            float crater = Soft(.6f, .5f, far), hole = Soft(.19f, .08f, p.Length() + (chips - .5f) * .16f);
            // The angle goes in as a point on a circle, so the noise meets itself after a full
            // turn. Cracks run outwards where it comes within .035 of .5, and fade before the
            // picture ends.
            float cracks =
                Soft(.035f, .0f, MathF.Abs(Clouds(new(MathF.Cos(angle) * 2.6f + seed, MathF.Sin(angle) * 2.6f), seed + 3, 2) - .5f)) * Soft(1, .5f, p.Length());
            // fresh stone is paler, its upper edge throws a shadow
            float light = 1.3f + .5f * (chips - .5f) - .95f * Soft(.25f, .55f, far) * MathF.Max(p.Y, 0) * 1.6f;
            // Cracks show only where the crater has practically no cover; where both are zero, the
            // surface stays as it was.
            return crater > .02f ? Change(float.Lerp(light, .12f, hole), crater, Color.White) : Change(.45f, cracks * .8f, Color.White);
        }),
        InCloth = Kind("Hole in cloth", .05f, (p, seed) =>
        {
            float threads = Clouds(new(MathF.Atan2(p.Y, p.X) * 5, seed), seed, 2), far = p.Length();
            // Threads move both limits of the hole, from .3 and .2 at noise 0 to .55 and .4 at 1,
            // so its edge is ragged.
            float hole = Soft(.3f + .25f * threads, .2f + .2f * threads, far), burnt = Soft(.85f, .3f, far);
            return Change(float.Lerp(1 - .5f * burnt, .04f, hole), MathF.Max(hole, burnt), new(1, .94f, .88f));
        }),
        InFlesh = Kind("Wound", .075f, (p, seed) =>
        {
            float runs = Clouds(new(p.X * 5, p.Y * .9f + seed), seed, 3), lumps = Clouds(p * 2.6f, seed + 5, 3);
            // blood runs down from it
            float below = p.Y < 0 ? Soft(.46f, .58f, runs) * Soft(.34f, .2f, MathF.Abs(p.X)) * Soft(-1, -.6f, p.Y) : 0;
            float wet = MathF.Max(Soft(.72f, .45f, p.Length() + (lumps - .5f) * .8f), below), hole = Soft(.2f, .12f, p.Length() + (lumps - .5f) * .15f);
            // The tint leaves red whole and nearly removes green and blue: light of .38 keeps .38
            // of red but about .02 of green.
            return Change(float.Lerp(.3f + .16f * lumps, .05f, hole), wet * (.75f + .25f * lumps), new(1, .06f, .05f));
        }),
        InEarth = Kind("Hole in earth", .12f, (p, seed) =>
        {
            float clods = Clouds(p * 4, seed, 3), far = p.Length() + (clods - .5f) * .7f;
            return Change(float.Lerp(.75f + .5f * clods, .16f, Soft(.4f, .15f, far)), Soft(.8f, .4f, far), Color.White);
        });

    public static readonly SceneObject[]
        Soot = Kind("Soot", 3.2f, (p, seed) =>
        {
            float angle = MathF.Atan2(p.Y, p.X), rays = Clouds(new(MathF.Cos(angle) * 3.2f + seed, MathF.Sin(angle) * 3.2f), seed, 3),
                patches = Clouds(p * 3, seed + 2, 4), far = p.Length();
            // Long rays could reach 1.25, beyond the picture; the second factor brings them to
            // nothing by 1, so no straight edge shows.
            float black = Soft(.5f + .75f * rays, .08f, far + (patches - .5f) * .35f) * Soft(1, .82f, far);
            return Change(.05f + .2f * patches, black * .95f, new(1, .95f, .9f));
        }, size: 128),
        Blood = Kind("Blood", .5f, (p, seed) =>
        {
            float lumps = Clouds(p * 2.3f, seed, 3), far = p.Length();
            float pool = Soft(.5f, .42f, far + (lumps - .5f) * .9f),
                drops = Soft(.71f, .75f, Clouds(p * 8, seed + 9, 1) + .2f * Clouds(p * 2, seed, 1) - .12f) * Soft(1, .55f, far);
            return Change(.42f + .2f * lumps, MathF.Max(pool, drops), new(1, .06f, .05f));
        });

    /// <summary>How much of the light is left or added there, on how much of the surface.</summary>
    internal static Color Change(float light, float there, Color tint) =>
        new(Share(light * tint.R), Share(light * tint.G), Share(light * tint.B), Math.Clamp(there, 0, 1));

    /// <summary>
    /// The root gives dark tones more of the range: light 0 is stored as 0, 1 as .5 and 4 as 1.
    /// Anything brighter than 4 is cut off.
    /// </summary>
    static float Share(float light) => MathF.Sqrt(Math.Clamp(light, 0, 4) / 4);

    /// <summary>Some of a kind, none like the other: templates that lie on their own ground, Y up.</summary>
    static SceneObject[] Kind(string name, float metres, Func<Vector2, int, Color> paint, int size = 64)
    {
        const float large = .3f;
        // Seeds lie 7 apart so that the small offsets painters add, such as 2, 3 or 5, don't land
        // on another variant's seed.
        Material material = new(Shader.Stain) { Texture = Row(size, (p, seed) => paint(p, seed * 7)) };
        return
        [
            .. Enumerable.Range(0, Variants).Select(i =>
            {
                Rect part = new((float)i / Variants, 0, 1f / Variants, 1);
                MeshRenderer picture = new() { Material = material, CastsShadows = false };
                // marks are placed a little off the surface
                SceneObject mark = new(name)
                {
                    new fadeObject { meshRenderer = picture, sendObjectToPoolSystemToDisable = true },
                    new SceneObject("Picture") { Position = new(0, -.0285f, 0), Parts = [picture] }
                };
                // Soot at 3.2 and blood at .5 metres are draped; holes and wounds stay flat.
                // Draped makes its own mesh, so the picture gets none here.
                if (metres > large) mark.Add(new Draped { picture = picture, size = metres, part = part });
                else picture.Mesh = Flat(name, metres, part);
                return mark;
            }),
        ];
    }

    internal static Mesh Flat(string name, float metres, Rect part)
    {
        float half = metres / 2;
        var mesh = new MeshBuilder().Quad(new(-half, 0, -half), new(-half, 0, half), new(half, 0, half), new(half, 0, -half)).Build(name);
        // Only the horizontal share is mapped, as the pictures stand side by side at full height;
        // part.Y and part.Height are ignored.
        mesh.Uvs = Array.ConvertAll(mesh.Uvs, uv => new Vector2(part.X + uv.X * part.Width, uv.Y));
        mesh.Changed();
        return mesh;
    }
}

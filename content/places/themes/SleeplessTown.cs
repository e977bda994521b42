/*
 * Rings a building with a street, houses and lamp posts. Town lays one slab, then works through
 * the four sides in a turned frame, with a near row of low houses and a taller row behind. House
 * builds with its front at the origin and its body behind, so Town turns each by 180 to make the
 * windows look back at the building.
 */
namespace HollowHunt;

/// <summary>The town around a school. They can't sleep either, and stand at their windows.</summary>
public static class SleeplessTown
{
    const float Ground = -.15f;

    static readonly Material
        street = new() { Surface = SurfaceKind.Concrete, Color = new(.16f, .16f, .17f) }, roof = new() { Color = new(.1f, .1f, .13f) },
        lit = Stuffs.Glow(new(1.5f, .8f, .3f)), television = Stuffs.Glow(new(.45f, .65f, 1.1f)), lamp = Stuffs.Glow(new(3.4f, 1.9f, .7f));
    static readonly Material[] fronts =
    [
        new() { Color = new(.3f, .2f, .18f) }, new() { Color = new(.34f, .32f, .28f) }, new() { Color = new(.22f, .25f, .3f) }
    ];

    /// <summary>On all sides of a building as large as this.</summary>
    public static Site Town(this Site at, float width, float length)
    {
        const float plot = 11.5f;
        // Centred .15 under Ground and .3 thick, so its top is exactly Ground. It reaches 65 past
        // each wall; the far houses end at 46 + 7 = 53.
        at.Box(street, new(0, Ground - .15f, 0), new(width + 130, .3f, length + 130));
        for (int side = 0; side < 4; side++)
        {
            float along = side % 2 == 0 ? width : length, far = (side % 2 == 0 ? length : width) / 2;
            // Whole plots, up to 17 past each corner: 40 along gives 74 / 11.5, cut to 6.
            int count = (int)((along + 34) / plot);
            for (int i = 0; i < count; i++)
            {
                var here = at.Turned(side * 90).At((i + .5f - count / 2f) * plot, Ground, far);
                House(here.At(here.Luck(-1, 1), 0, here.Luck(12, 16, 1)).Turned(180), 2);
                House(here.At(5, 0, here.Luck(32, 46, 2)).Turned(180), here.Luck(3) < .5f ? 3 : 5);
                here.Rod(Stuffs.Dark, new(plot / 2, 0, 7), new(plot / 2, 4.6f, 7), .08f).Box(lamp, new(plot / 2, 4.65f, 6.7f), new(.2f, .1f, .5f));
            }
        }
        return at;
    }

    /// <summary>Its front is at the spot.</summary>
    static void House(Site at, int storeys)
    {
        const float storey = 2.8f, deep = 7;
        float wide = at.Luck(7, 9.4f), high = storeys * storey + .5f, rises = at.Luck(1.6f, 3, 1);
        // Needs a Luck below 1; a full 1 would index past the last colour.
        var front = fronts[(int)(at.Luck(2) * fronts.Length)];
        at.Box(front, new(0, high / 2, -deep / 2), new(wide, high, deep));
        Vector3 left = new(-wide / 2 - .3f, high, .3f), right = new(wide / 2 + .3f, high, .3f), ridge = new(0, high + rises, -deep / 2);
        at.Quad(roof, right, ridge + new Vector3(wide / 2, 0, 0), ridge - new Vector3(wide / 2, 0, 0), left)
            .Box(front, new(wide * .3f, high + rises * .6f, -deep * .4f), new(.7f, rises * 1.5f, .7f));
        // Three windows a storey: i = 4 is the middle one, second storey, at x 0, y 4.7. Offsets
        // 9, 40 and 70 keep the draws apart, as i ends at 14 with five storeys.
        for (int i = 0; i < storeys * 3; i++)
        {
            float x = (i % 3 - 1) * wide * .3f, y = i / 3 * storey + 1.9f;
            if (at.Luck(i + 9) > .42f)
            {
                at.Plate(Stuffs.Dark, new(x, y, .02f), 1.1f, 1.3f);
                continue;
            }

            at.Plate(at.Luck(i + 40) < .2f ? television : lit, new(x, y, .02f), 1.1f, 1.3f).Plate(Stuffs.Dark, new(x, y + .1f, .03f), 1.1f, .05f);
            // The head's lower edge meets the shoulders: .04 - .15 = -.38 + .27.
            if (at.Luck(i + 70) < .6f) at.Plate(Stuffs.Dark, new(x, y - .38f, .04f), .5f, .54f).Plate(Stuffs.Dark, new(x, y + .04f, .04f), .22f, .3f);
        }
    }
}

/*
 * Builds crates, drums, tables, chairs, desks, shelves and lockers from boxes, tubes and rods, and
 * gives the larger ones solid blocks to bump into. Variety comes from Luck, called with a
 * different number for each choice; the code counts on the same number giving the same value
 * again. Larger pieces are put together from smaller ones, as Canteen and Desk use Table and
 * Chair. Where a method shifts or turns its site first, it returns that changed site, so whatever
 * is chained on is measured from the furniture and not from the caller's spot.
 */
namespace HollowHunt;

/// <summary>Things that people left behind. What belongs to a wall stands with its back at the given distance behind the spot.</summary>
public static class Furniture
{
    /// <summary>
    /// Shared by the cardboard boxes on all shelves.
    /// </summary>
    static readonly Material cardboard = new() { Surface = SurfaceKind.Plaster, Color = new(.42f, .33f, .22f), SecondColor = new(.3f, .22f, .14f), Wear = .6f };

    /// <summary>One or more, stacked as somebody in a hurry would.</summary>
    const int Slats = 5;

    public static Site Crates(this Site at, int count = 3)
    {
        // Asked again for the crates below, so it must stay a pure function of i, or the upper
        // ones would float or sink in.
        float Size(int i) => at.Luck(.7f, 1.05f, i);
        for (int i = 0; i < count; i++)
        {
            // the third lies across two, but a pair of them has one below each
            bool isAcross = i == 2 && count == 3;
            // With sizes .8 and .9 below, the third of three rests at .9, on the higher one. Of
            // four, the third stands on the first at .8 and the fourth on the second at .9.
            float size = Size(i), high = i < 2 ? 0 : isAcross ? MathF.Max(Size(0), Size(1)) : Size(i - 2);
            var one = at.At(isAcross ? at.Luck(-.4f, .4f, 9) : (i % 2 - .5f) * 1.15f, high, at.Luck(-.2f, .2f, i + 5)).Turned(at.Luck(-25, 25, i + 20));
            // The dark core is .03 smaller than the crate, so the gaps of .006 between the boards
            // look into blackness and not through to the other side.
            one.Solid(new(0, size / 2, 0), new(size), Ground.Wood).Box(Stuffs.Dark, new(0, size / 2, 0), new(size - .03f));
            for (int board = 0; board < Slats; board++)
                one.Box(Stuffs.Deal, new(0, size * (board + .5f) / Slats, 0), new(size, size / Slats - .006f, size));
            float half = size / 2;
            // The topmost board ends .003 below this lid, which keeps the two from sharing a
            // plane.
            one.Quad(Stuffs.Crate, new(half, size, -half), new(-half, size, -half), new(-half, size, half), new(half, size, half));
            foreach (int side in (int[])[-1, 1]) one.Box(Stuffs.Oak, new(side * size * .42f, size / 2, 0), new(.08f, size + .03f, size + .03f));
        }
        return at;
    }

    public static Site Drum(this Site at, Material paint, bool fallen = false)
    {
        // Lifts the axis by the drum's radius, lays it down, then moves back half its length, so
        // that it touches the floor with its middle over the spot.
        if (fallen) at = at.At(0, .29f, 0).Turned(at.Luck(0, 180), 90).At(0, -.45f, 0);
        at.Tube(paint, default, new(0, .9f, 0), .29f, sides: 16).Solid(new(0, .45f, 0), new(.5f, .9f, .5f), Ground.Metal);
        foreach (float y in (float[])[.03f, .3f, .6f, .87f]) at.Tube(paint, new(0, y - .015f, 0), new(0, y + .015f, 0), .305f, sides: 16);
        return at;
    }

    public static Site Table(this Site at, Material wood, float width = 1.3f, float depth = .7f, float height = .75f)
    {
        // The slab's upper side is exactly at the given height: for .75 it spans .71 to .75. The
        // legs end at .72, inside it, so no gap shows.
        at.Box(wood, new(0, height - .02f, 0), new(width, .04f, depth)).Solid(new(0, height / 2, 0), new(width, height, depth), Ground.Wood);
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1])
                at.Rod(Stuffs.Iron, new(x * (width / 2 - .06f), 0, z * (depth / 2 - .06f)),
                    new(x * (width / 2 - .06f), height - .03f, z * (depth / 2 - .06f)), .04f);
        return at;
    }

    /// <summary>A long table at which somebody was still eating.</summary>
    public static Site Canteen(this Site at, Material wood)
    {
        at.Table(wood, 2.6f, .9f);
        for (int i = 0; i < 6; i++)
        {
            // Seats 0 to 2 are on one side and 3 to 5 on the other, at -.82, 0 and .82 along the
            // table.
            float x = (i % 3 - 1) * .82f;
            int side = i < 3 ? 1 : -1;
            // A chair's back is at its negative z, so those on the positive side are turned by 180
            // to face the table.
            at.At(x, 0, side * at.Luck(.62f, .95f, i)).Turned((side > 0 ? 180 : 0) + at.Luck(-30, 30, i + 6)).Chair(wood, at.Luck(i + 12) < .25f);
            // Plate and cup stand at .75, which is Table's default height; they don't follow if
            // that changes.
            if (at.Luck(i + 18) < .7f)
                at.Tube(Stuffs.Paper, new(x, .75f, side * .25f), new(x, .775f, side * .25f), .08f, .13f, 14)
                    .Tube(Stuffs.Steel, new(x + .24f, .75f, side * .2f), new(x + .24f, .85f, side * .2f), .04f, sides: 9);
        }
        return at;
    }

    public static Site Chair(this Site at, Material wood, bool fallen = false)
    {
        // The lift is half the seat's depth, which points upwards once the chair has tipped over.
        if (fallen) at = at.At(0, .2f, 0).Turned(at.Luck(0, 360), -90).At(0, -.2f, 0);
        at.Box(wood, new(0, .45f, 0), new(.4f, .03f, .4f)).Box(wood, new(0, .78f, -.19f), new(.38f, .2f, .025f));
        foreach (int x in (int[])[-1, 1])
            at.Rod(Stuffs.Iron, new(x * .18f, 0, -.19f), new(x * .18f, .88f, -.19f), .028f)
                .Rod(Stuffs.Iron, new(x * .18f, 0, .18f), new(x * .18f, .44f, .18f), .028f);
        return at;
    }

    /// <summary>A desk with its lamp still on and papers that nobody will read. Below it there is room for one.</summary>
    public static Site Desk(this Site at, float wall, bool lit = true)
    {
        // Half the depth is .4, so the desk stays .05 clear of the wall: with the wall at 2, its
        // back edge is at -1.95.
        at = at.At(0, 0, -wall + .45f);
        at.Table(Stuffs.Oak, 1.6f, .8f).Box(Stuffs.Oak, new(.5f, .36f, 0), new(.45f, .7f, .7f));
        // Each sheet lies .002 higher than the one before, so overlapping sheets don't flicker.
        for (int i = 0; i < 5; i++)
            at.At(at.Luck(-.6f, .5f, i), .755f + i * .002f, at.Luck(-.2f, .25f, i + 9)).Turned(at.Luck(-60, 60, i + 30))
                .Box(Stuffs.Paper, default, new(.21f, .004f, .3f));
        at.At(.1f, 0, .75f).Turned(at.Luck(130, 230)).Chair(Stuffs.Oak);
        at.Ribbon(new(-.72f, .74f, .42f));
        // The spot is on the floor before the desk, and the eyes end up under its top at height
        // .5. It is left of the middle because the drawers fill the right side from .275 on.
        at.At(-.25f, 0, .65f).Hideout(new(0, .5f, -.6f));
        if (!lit) return at;

        // The pattern with var matches whatever it is given and only names the colour, so the
        // shade always gets its green glow.
        at.Tube(Stuffs.Iron, new(-.55f, .75f, -.2f), new(-.55f, 1.1f, -.2f), .012f, sides: 5)
            .Tube(Stuffs.Iron, new(-.55f, .75f, -.2f), new(-.55f, .77f, -.2f), .09f)
            .Tube(new Color(.1f, .3f, .16f) is var green ? Stuffs.Glow(green) : null, new(-.5f, 1.08f, -.2f), new(-.36f, 1.16f, -.2f),
                .09f, .04f, closed: false);
        at.At(-.45f, 1.08f, -.15f).Turned(0, 75).Lit(Lamps.Warm, 2.2f, 6, 140, 60);
        return at;
    }

    /// <summary>Shelves with gaps, against a wall.</summary>
    /// <param name="goods">Puts one thing onto its spot, less than half a metre wide and high; otherwise there are boxes.</param>
    public static Site Shelf(this Site at, float wall, Action<Site> goods = null, Material boards = null)
    {
        const float width = 2.4f, height = 2.1f;
        // Half of the solid's depth, which puts its back right at the wall.
        at = at.At(0, 0, -wall + .25f);
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1]) at.Box(Stuffs.Iron, new(x * width / 2, height / 2, z * .2f), new(.04f, height, .04f));
        for (int i = 0; i < 4; i++)
        {
            // Boards come at about .12, .75, 1.39 and 2.02. That leaves some .6 between them for
            // goods, and the topmost stays empty.
            float y = .12f + i * (height - .2f) / 3;
            at.Box(boards ?? Stuffs.Steel, new(0, y, 0), new(width, .03f, .44f));
            for (int k = 0; k < 4 && i < 3; k++)
            {
                if (at.Luck(i * 4 + k) < .3f) continue;

                float size = at.Luck(.22f, .42f, i * 4 + k + 50);
                // Slots are about .56 apart and the widest box is .48. The spot is on the board's
                // upper side, half its thickness above y.
                var box = at.At((k - 1.5f) * width / 4.3f + at.Luck(-.05f, .05f, i * 4 + k + 30), y + .015f, 0).Turned(at.Luck(-15, 15, i * 4 + k));
                if (goods != null) goods(box);
                else if (at.Luck(i + k) < .5f) box.Box(Stuffs.Deal, new(0, size / 2, 0), new(size * 1.1f, size, .34f));
                else box.Box(cardboard, new(0, size / 2, 0), new(size * 1.1f, size, .34f))
                    .Box(cardboard, new(0, size - .03f, 0), new(size * 1.1f + .02f, .07f, .36f)).Plate(Stuffs.Paper, new(0, size * .45f, .172f), .13f, .08f);
            }
        }
        return at.Solid(new(0, height / 2, 0), new(width, height, .5f), Ground.Metal);
    }

    /// <summary>A row of narrow doors. One that stands open is empty, and wide enough to hide in.</summary>
    /// <param name="mark">Puts onto each door what this place has there; the spot is on its front, level with the floor.</param>
    public static Site Lockers(this Site at, Material paint, float wall, int count = 6, bool hides = true, Action<Site, int> mark = null)
    {
        // The bodies reach .22 back from here, so they touch the wall.
        at = at.At(0, 0, -wall + .22f);
        for (int i = 0; i < count; i++)
        {
            var one = at.At((i - (count - 1) / 2f) * .42f, 0, 0);
            one.Box(paint, new(0, .95f, -.03f), new(.415f, 1.9f, .38f));
            // Six lockers have their open one at index 3, just right of the middle.
            bool open = hides && i == count / 2;
            if (open) one.Box(Hideouts.Black, new(0, .95f, .165f), new(.36f, 1.8f, .01f));
            // The site goes to the door's left edge, turns there and returns by half a width, so
            // the door swings on its hinge and not about its middle.
            var door = open ? one.At(-.19f, 0, .17f).Turned(-one.Luck(95, 120, 1)).At(.19f, 0, 0) : one.At(0, 0, .17f);
            door.Box(paint, new(0, .95f, 0), new(.38f, 1.82f, .02f));
            for (int k = 0; k < 3; k++) door.Plate(Stuffs.Dark, new(0, 1.6f - k * .06f, .013f), .2f, .02f);
            door.Box(Stuffs.Steel, new(.13f, 1, .02f), new(.03f, .12f, .03f));
            // The door's face is at .01, so marks float .002 before it. An open door gets one too,
            // turned along with it.
            mark?.Invoke(door.At(0, 0, .012f), i);
            // tied round the open door, and seen from either side
            if (open) door.Box(Hideouts.Silk, new(0, 1.08f, 0), new(.388f, .026f, .028f)).At(.2f, 0, 0).Turned(45).Ribbon(new(0, 1.08f, 0));
        }
        // Works out the place of the open door a second time, .21 for six; it must match the index
        // and the spacing used in the loop.
        if (hides) at.At((count / 2 - (count - 1) / 2f) * .42f, 0, .4f).Hideout(new(0, 1.56f, -.15f), Hideouts.Slits());
        return at.Solid(new(0, .95f, 0), new(count * .42f, 1.9f, .42f), Ground.Metal);
    }
}

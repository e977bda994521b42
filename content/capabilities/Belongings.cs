/*
 * Gives a character a bag with slots and a limit of weight, and the screens that go with it. Give
 * adds the parts to the character and the menus, lines and purse to the player; Connect follows
 * when the other capabilities have given theirs, and ties the camera, wear and food to them.
 * Events of the bag drive the rest: a changed list is weighed anew, and a search without result
 * plays a sound. Corner builds the place to try it, with laden tables, a chest, and a shed that
 * Shed puts up.
 */
using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Things to take along, to use and to drop, as many as one can carry.</summary>
sealed class Belongings : Capability
{
    /// <summary>The bench alone.</summary>
    public static readonly SceneRecipe Recipe = new("Belongings",
        () => Yard.Build(new Belongings(), new FireWeapons(), new Looks(), new Carrying(), new Guide()));

    public override string Name => "Belongings";
    public override string Hint => "Hold the button to take all of it; the shed wants some";

    /// <summary>
    /// While.Pages is allowed too, since the same key has to close the bag when its page is open.
    /// </summary>
    public override KeyAction[] Keys => [new(KeyNames.Bag, KeyCode.I, joystickButtons.Back)
    {
        During = While.Playing | While.Pages, Pressed = c => new() { c.mainInventoryManager.inputOpenOrCloseInventory }
    }];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        // Kept in a variable because the weight, the sounds and the hands all hang on its events.
        // A thing has to pass two limits: the 20 slots here and the kilograms of the weight
        // manager below.
        var bag = character.Add(new inventoryManager
        {
            inventoryEnabled = true, inventorySlotAmount = 20, checkWeightLimitToPickObjects = true, setTotalAmountWhenDropObject = true,
            weightLimitReachedMessage = "You can't carry any more.", canBeCombinedButObjectIsFullMessage = "This is full already: <b>-OBJECTNAME-</b>",
            cantUseThisObjectHereMessage = "Nothing here needs it.", objectNotFoundMessage = "You have nothing for this.",
        });
        var load = character.Add(new inventoryWeightManager { useInventoryWeightLimit = true, inventoryWeightLimit = 40, weightUnit = "kg" });
        // heard although the game may stand still
        if (character.SceneObject.Get<OwnHands>() is { } heard)
            foreach (var change in (EventList[])[bag.eventOnInventoryOpened, bag.eventOnInventoryClosed]) change.Add(heard.ReachIntoBag);
        // The load is reckoned from the list and not counted along, so it has to be told of
        // changes. The same call on eventOnInventoryInitialized covers what is in the bag from the
        // start.
        bag.eventOnInventoryListChange.Add(load.updateInventoryWeight);
        bag.eventOnObjectNotFound.AddListener(static () => AudioSystem.Play(Signals.Refused));
        bag.eventOnInventoryInitialized.Add(load.updateInventoryWeight);

        Armour.Give(character);
        // The device finder is read from the hub right here, so it must have been given to the
        // character before this capability.
        character.Add(new Gathering { devices = character.mainUsingDevicesSystem });

        player.Add(Goods.List());
        player.Add(BagMenu.Make(character));
        player.Add(ChestMenu.Make(character));
        player.Add(Lines(character));
        player.Add(Purse.Give(character));
    }

    public override void Connect(playerComponentsManager character)
    {
        // The camera comes by way of the pause manager, a part that this class doesn't give. That
        // is why it is fetched here and not in Give.
        character.mainInventoryCharacterCustomizationSystem.mainCameraTransform = character.mainPauseManager.getMainCameraTransform();
        WornOut.Give(character);
        Fed.Give(character);
    }

    /// <summary>Tells what was just taken.</summary>
    static SceneObject Lines(playerComponentsManager character)
    {
        // Width kept free for the picture. Both panes stand 60 + 46 = 106 from the right, and the
        // icon's offset and size below use the same number, so change it here alone.
        const float Picture = 46;

        SceneObject line = new("Line")
        {
            // above what a driver reads
            Pane.At(Align.BottomRight, 60 + Picture, 312, 700, 34),
            new Label { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Ground = Look.Ground, Align = Align.Right, TakesPointer = false }
        };
        SceneObject picture = new("Picture")
        {
            Pane.At(Align.BottomRight, 60 + Picture, 311, 42, 36), new Image { Color = Look.Ground, Radius = Look.Radius, TakesPointer = false },
            new SceneObject("Thing") { Pane.Fill(2, 2, 2, 2), new Image { KeepsAspect = true, TakesPointer = false } }
        };
        // Both are patterns for the lines to come and must not show themselves. They stay under
        // the same canvas that is named as parent of the lines.
        line.Active = picture.Active = false;
        SceneObject all = new("Taken") { new Canvas { Order = 2 }, line, picture };
        character.Add(new pickUpsScreenInfo
        {
            pickUpScreenInfoEnabled = true, durationTimerPerText = 1.4f, secondsPerLetter = .055f, verticalDistance = 38, adjustTextSizeDelta = false,
            originalText = line, pickupsInfoParent = all.Transform,
            // beside the lines, so that those without one end where the others do
            useIconsEnabled = true, originalIcon = picture, verticalIconOffset = 38, horizontalIconOffset = Picture, iconHeight = -Picture,
        });
        return all;
    }

    public override Corner Corner => new(12, 11, at =>
    {
        Shed(at.At(0, 0, 9.4f));
        // Height of the table tops. The boards are .08 thick with their middle at high - .04, so
        // they end at .86; the legs reach from 0 to .78, just below the boards.
        const float high = .86f;
        // Mirrors one table to the other side. Each reaches from .3 to 4.1 off the middle, which
        // leaves a gap of .6 between them.
        foreach (int side in (int[])[-1, 1])
        {
            at.Block(Stuffs.Oak, new(side * 2.2f, high - .04f, 4.6f), new(3.8f, .08f, .9f), Ground.Wood);
            foreach (float x in (float[])[.5f, 3.9f])
                foreach (float z in (float[])[4.25f, 4.95f]) at.Box(Stuffs.Oak, new(side * x, high / 2 - .04f, z), new(.09f, high - .08f, .09f));
        }
        List<(string, int, Vector3, float)> things = [];
        void Lay(string name, int amount, int count, float x, float z = 4.6f, float apart = .16f)
        {
            // Rows of four: the remainder gives the column, the whole division the row. The sixth
            // apple (i = 5) lies at x -3.9 + .16 = -3.74 and z 4.4 + .16 = 4.56. They start .12
            // above the board so as not to be stuck in it, and 77 degrees more for each keeps them
            // from looking alike.
            for (int i = 0; i < count; i++) things.Add((name, amount, new(x + i % 4 * apart, high + .12f, z + i / 4 * apart), i * 77));
        }
        Lay("Apple", 1, 12, -3.9f, 4.4f);
        Lay("Beans", 1, 8, -3, 4.45f);
        Lay("Coffee", 1, 2, -2.35f, 4.95f, .18f);
        Lay("Tonic", 1, 3, .95f, 4.9f, .1f);
        Lay("Spirit", 1, 4, -2, 4.6f, .14f);
        // Amount comes before count: these are two bundles of three rags, not three of two.
        Lay("Rag", 3, 2, -1.25f, 4.6f, .25f);
        Lay("Bandage", 1, 4, .5f, 4.6f);
        Lay("Medkit", 1, 2, 1.3f, 4.6f, .35f);
        Lay("Pistol", 1, 1, 2.2f);
        Lay("Fire Axe", 1, 1, 2.9f);
        Lay("Round Shield", 1, 1, 3.6f);
        Lay("Fuse", 1, 3, -.55f, 4.75f, .1f);
        Lay("Soup", 1, 1, -2.72f, 4.92f);
        Lay("Caught Ward", 1, 2, 1.75f, 4.92f, .14f);
        Lay("Pistol Ammo", 1, 2, 2.2f, 4.92f, .13f);
        Lay("Pitch", 1, 2, 2.95f, 4.92f, .16f);
        // These stand on the floor, in the gap between the tables.
        things.AddRange([("Air Bottle", 1, new(-.1f, .1f, 5.1f), 0), ("Jet Fuel", 1, new(.14f, .1f, 5.1f), 0)]);
        // The third crate is at height .7, above the two at .25, and so makes a small stack.
        things.AddRange([("Crate", 1, new(-4.6f, .25f, 6.4f), 20), ("Crate", 1, new(-3.7f, .25f, 6.7f), -8), ("Crate", 1, new(-4.2f, .7f, 6.5f), 50),
            ("Crate", 1, new(4.3f, .25f, 6.5f), 30)]);
        at.At(2.2f, 0, 1.6f).Chest(("Medkit", 2), ("Beans", 5), ("Apple", 10), ("Rag", 4), ("Iron Key", 1));
        // The list is copied here, so whatever should lie on the tables has to be added above this
        // line.
        at.Put(new("Things") { new LaidOut { things = [.. things] } });
        at.Put(Helpful.Rucksack(new(-2.5f, .01f, 2.2f), 160));
        at.Put(Helpful.Frame(new(-1.6f, .01f, 2.3f), 195));
        at.Put(Purse.Notes(20, new(-1.6f, high + .03f, 4.45f), 35));
        at.Put(Purse.Notes(50, new(1.75f, high + .03f, 4.5f), -20));
    });

    /// <summary>A wall of boards without light, and what wants something of one's things.</summary>
    static void Shed(Site at)
    {
        const float wide = 8.4f, high = 2.5f;
        at.Block(Stuffs.Crate, new(0, high / 2, .06f), new(wide, high, .08f), Ground.Wood);
        // Four posts spread over the width less one post: the outer ones have their middle at 4.13
        // to each side and end at 4.2, flush with the wall.
        for (int i = 0; i < 4; i++) at.Box(Stuffs.Oak, new((i - 1.5f) * (wide - .14f) / 3, high / 2, .01f), new(.14f, high + .1f, .1f));
        at.Block(Stuffs.Oak, new(0, high + .06f, -.45f), new(wide + .3f, .07f, 1.3f), Ground.Wood);

        SceneObject lit = new("Lit");
        // A site of its own, so that the glowing bulbs become parts of the object that is
        // switched, and not of the shed that is always seen.
        Site bulbs = new();
        for (int i = 0; i < 6; i++)
        {
            Vector3 place = new((i - 2.5f) * 1.35f, high - .16f, -.6f);
            at.Tube(Stuffs.Dark, place + new Vector3(0, .05f, 0), place + new Vector3(0, .2f, 0), .012f, sides: 4)
                .Ball(Stuffs.Paper, place, new(.085f, .11f, .085f), 8);
            // A little larger than the paper bulb in the same place, .09 against .085, so that it
            // covers the dull one wholly when it is switched on.
            bulbs.Ball(Stuffs.Glow(Lamps.Warm * 6), place, new(.09f, .115f, .09f), 8);
            // Three lights do for six bulbs: those with i = 1, 3 and 5, at x -2.025, .675 and
            // 3.375.
            if (i % 2 == 1) lit.Add(
                new SceneObject("Lamp") { Position = place - new Vector3(0, .1f, 0), Parts = [new Light { Color = Lamps.Warm, Intensity = 5, Range = 5 }] });
        }
        foreach (var part in bulbs.Finish()) lit.Add(part);
        // Dark to begin with. The fuse box below gets this object, so bulbs and lamps come on
        // together.
        lit.Active = false;
        at.Put(lit);
        at.At(-3.2f, 1.4f, -.13f).FuseBox(2, lit);
        at.At(-1.4f, 0, -.62f).StrongBox("Helmet", 1);

        // the rest of the armour waits on a rack
        var rack = at.At(2.2f, 0, -.26f);
        foreach (int side in (int[])[-1, 1])
            foreach (float z in (float[])[-.2f, .2f]) rack.Box(Stuffs.Oak, new(side * 1.1f, .6f, z), new(.06f, 1.2f, .06f));
        // Two boards, whose upper sides are at .22 and 1.12. The gauntlets at 1.22 lie on the
        // upper one; greaves and breastplate have their place between the two.
        foreach (float y in (float[])[.2f, 1.1f]) rack.Block(Stuffs.Oak, new(0, y, 0), new(2.3f, .04f, .46f), Ground.Wood);
        rack.Put(new("Armour")
        {
            new LaidOut
            {
                things = [("Greaves", 1, new(-.55f, .6f, 0), 180), ("Breastplate", 1, new(.4f, .5f, 0), 180), ("Gauntlets", 1, new(0, 1.22f, 0), 180)]
            }
        });
    }
}

namespace HollowHunt;

/// <summary>A rock with ore, a pile of logs, a furnace, a bench, and somebody's stall who buys and sells.</summary>
static class WorkshopCorner
{
    static readonly Material rock = new() { Surface = SurfaceKind.Earth, Color = new(.3f, .28f, .27f), Size = 1.7f, Wear = .6f },
        vein = new() { Surface = SurfaceKind.Rust, Color = new(.26f, .11f, .06f), Size = .5f, Shine = .3f };

    public static void Build(Site at)
    {
        Rock(at.At(-7, 0, 8));
        Logs(at.At(-7.2f, 0, 3.2f));
        Drill(at.At(-4.4f, 0, 8.6f));
        Furnace(at.At(-1.6f, 0, 9.5f));
        Bench(at.At(2.6f, 0, 8.6f));
        at.At(7, 0, 9).Turned(200).Stall(hides: false);
        Stall(at.At(6.6f, 0, 7.4f), ("Apple", 20), ("Beans", 10), ("Coffee", 5), ("Soup", 3), ("Tonic", 5), ("Rag", 20), ("Spirit", 10), ("Bandage", 5),
            ("Medkit", 2), ("Pistol", 1), ("Pistol Ammo", 5), ("Pitch", 3), ("Silencer", 1), ("Red Dot Sight", 1), ("Drum Magazine", 1),
            ("Cleaver", 1), ("Plank", 30), ("Coal", 30), ("Iron Bar", 5), ("Work Lamp", 2), ("Generator", 1));
        at.At(3.4f, 0, 2.7f).Turned(4).Cargo(("Plank", 1, 3));
        at.At(4.05f, 0, 2.7f).Turned(-3).Cargo(("Rag", 1, 3), ("Spirit", 1, 1));
        at.At(3.45f, .43f, 2.7f).Turned(-2).Cargo(("Coal", 1, 5));
        at.At(4, .43f, 2.72f).Turned(5).Cargo(("Iron Ore", 1, 4));
        at.At(3.7f, .86f, 2.7f).Turned(-8).Cargo(("Iron Bar", 1, 2));
        // as high as a fist
        at.Block(Stuffs.Stone, new(5.7f, .53f, 2.55f), new(1.2f, 1.06f, .4f));
        at.At(5.42f, 1.06f, 2.5f).Jar(("Apple", 1, 3));
        at.At(5.98f, 1.06f, 2.58f).Jar(("Fuse", 1, 1));
        KeepFree(at.At(2.6f, 0, 6.9f));
        // somebody was in a hurry
        at.Put(Purse.Notes(60, new(6.6f, .03f, 5.9f), 35));
        at.At(8.4f, 0, 3).Drum();
        at.At(-2.8f, 0, 2.4f).TreasureChest(("Coal", 1, 4), ("Fuse", 1, 1), ("Bandage", 1, 2));
    }

    /// <summary>Whoever works at the bench has to get there.</summary>
    static void KeepFree(Site at)
    {
        const float wide = 2.8f, deep = 1.6f;
        Material paint = new() { Surface = SurfaceKind.Concrete, Color = new(.75f, .6f, .12f), Wear = .6f };
        foreach (int side in (int[])[-1, 1])
            at.Box(paint, new(side * wide / 2, 0, 0), new(.08f, .05f, deep)).Box(paint, new(0, 0, side * deep / 2), new(wide, .05f, .08f));
        at.Put(new("Kept free")
        {
            new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(wide, 2, deep) }, new TellsBuilders(),
            new craftingZoneSystem { tagToCheck = "Player", setCraftingZoneEnabledState = true }
        });
    }

    /// <summary>Every blow into it breaks something off.</summary>
    static void Rock(Site at)
    {
        foreach (var part in new Boulder().Add(new(0, .75f, .1f), new(3.3f, 2.9f, 2.5f), 4).Add(new(-1.35f, .35f, .2f), new(1.7f, 1.5f, 1.8f), 11)
            .Add(new(1.3f, .2f, .3f), new(1.5f, 1.2f, 1.7f), 7).Finish(rock, vein)) at.Put(part);
        // what has come off before
        Boulder chips = new();
        for (int i = 0; i < 9; i++) chips.Add(new(-1.9f + i * .47f, .03f, -1.3f - at.Luck(-.2f, .35f, i)), new(at.Luck(.1f, .32f, i + 9)), i);
        foreach (var part in chips.Finish(rock, vein)) at.Put(part);
        // whoever has none finds a hammer here
        at.At(2.2f, 0, -1.1f).Block(Stuffs.Oak, new(0, .6f, 0), new(.12f, 1.2f, .12f), Ground.Wood)
            .Put(new("Hammer") { Position = new(0, .9f, -.12f), Angles = new(90, 0, 0), Parts = [new HungUp { thing = Sledgehammer.Thing }] });
        Source(at, "Rock", new(0, .9f, 0), new(2.9f, 1.9f, 2.1f), Stuffing.Concrete, ("Iron Ore", 60), ("Coal", 30));
    }

    static void Logs(Site at)
    {
        for (int row = 0; row < 5; row++)
            for (int i = 0; i < 6 - row; i++)
            {
                Vector3 middle = new(0, .17f + row * .29f, (i - 2.5f + row / 2f) * .34f);
                at.Tube(Stuffs.Bark, middle - Vector3.UnitX * 1.3f, middle + Vector3.UnitX * 1.3f, .165f, sides: 9);
            }
        Source(at, "Logs", new(0, .75f, 0), new(2.6f, 1.5f, 1.7f), Stuffing.Wood, ("Plank", 60));
    }

    static void Source(Site at, string name, Vector3 center, Vector3 size, Stuffing stuffing, params (string Name, int Amount)[] holds)
    {
        materialsZoneSystem zone = new()
        {
            materialExtractionAmount = 1, materialExtractionRate = 3, maxRadiusToInstantiate = .25f, refillMaterialsZoneAfterDelayOnEmpty = true,
            delayToRefillMaterialsOnEmpty = 60,
            materialZoneInfoList = [.. holds.Select(one => new materialsZoneSystem.materialZoneInfo
            {
                materialName = one.Name, materialAmount = one.Amount, maxMaterialAmount = one.Amount
            })],
        };
        Quarry firm = new() { zone = zone };
        SceneObject falls = new("Falls");
        zone.positionToSpawnExtractedObjects = falls.Transform;
        // it gives in to nothing
        health stands = new()
        {
            healthAmount = 1e6f, maxHealthAmount = 1e6f, useEventOnDamageWithAttacker = true, eventOnDamageWithAttacker = { firm.FallBefore },
            useEventOnDamageWithAmount = true, eventOnDamageWithAmount = { firm.Strike }
        };
        at.Put(new(name)
        {
            new BoxCollider { Center = center, Size = size }, zone, firm, stands, ImpactSurfaces.Of(stuffing),
            new meleeAttackSurfaceInfo { surfaceName = stuffing.ToString() }, falls
        });
    }

    /// <summary>Gets the ore out of the rock as long as it has coal.</summary>
    static void Drill(Site at)
    {
        const float reach = 1.2f;
        at.Block(Stuffs.Iron, new(0, .09f, 0), new(.9f, .18f, .7f), Ground.Metal).Block(Stuffs.RedRust, new(.1f, .78f, 0), new(.62f, .5f, .46f), Ground.Metal)
            .Box(Stuffs.Dark, new(.16f, .8f, -.235f), new(.34f, .3f, .012f)).Tube(Stuffs.Iron, new(.3f, 1, .12f), new(.3f, 1.5f, .12f), .04f, .05f, 8);
        foreach (int side in (int[])[-1, 1])
            foreach (int end in (int[])[-1, 1]) at.Rod(Stuffs.Steel, new(side * .38f, .18f, end * .28f), new(.1f + side * .24f, .56f, end * .17f), .05f);
        MeshBuilder screw = new();
        screw.Cylinder(default, new(-reach, 0, 0), .06f, .04f, 8);
        for (int i = 0; i < 16; i++)
        {
            Vector3 root = new(-.12f - i * .065f, 0, 0);
            screw.Cylinder(root, root + Vector3.Transform(new(0, .13f - i * .005f, 0), Quaternion.Euler(i * 50, 0, 0)), .04f, .025f, 5);
        }
        rotateObjects turns = new() { direccion = Vector3.UnitX, speed = 900, rotationEnabled = false };
        SoundSource engine = new() { Sound = Corners.Engine, Loop = true, NearDistance = 1.5f, FarDistance = 24 };

        inventoryBankSystem inside = new() { useInventoryFromThisBank = true, takesOnly = ["Coal"] };
        materialExtractionStationSystem drill = new()
        {
            stationName = "Drill", maxDetectionDistance = 4.5f, mainInventoryBankSystem = inside, useGeneralMaterialExtractionRate = true,
            generalMaterialExtractionRate = 3, useGeneralMaterialExtractionAmount = true, generalMaterialExtractionAmount = 1,
            stationCanOnlyExtractCustomMaterialList = true, customMaterialListToExtract = ["Iron Ore"], useEnergyToExtract = true,
            useEnergyFromInventoryBank = true, energyObjectName = "Coal", inventoryBankEnergySource = inside, energyToUseAmount = 1, useEnergyRate = 9,
            maxEnergyAmount = 10, eventOnActivateStation = { turns.enableRotation, engine.Play },
            eventonDeactivateStation = { turns.disableRotation, engine.Stop },
        };
        Tells(at.At(.16f, .8f, -.25f), drill);
        Attendant attendant = new()
        {
            machine = drill, switches = drill.toggleExtraction, work = "Gets ore out of the rock beside it, and burns coal for that."
        };
        SceneObject bites = new("Bites") { Position = new(-.2f - reach, .78f, 0) };
        at.Put(new("Drill")
        {
            drill, engine, attendant, new Grinds { drill = drill, bites = bites.Transform }, bites,
            new SceneObject("Screw")
            {
                Position = new(-.2f, .78f, 0), Parts = [new MeshRenderer { Mesh = screw.Build("Screw"), Material = Stuffs.Steel }, turns]
            }
        });
        at.At(0, 0, -.4f).Device("Drill", "Look into it", inside, inside.setCurrentPlayer, inside.activateInventoryBank);
        var lever = at.At(.75f, 0, -.3f);
        lever.Block(Stuffs.Iron, new(0, .5f, 0), new(.1f, 1, .1f), Ground.Metal).Ball(Stuffs.RedRust, new(0, 1.08f, 0), new(.14f), 9);
        lever.Device("Lever", "Start it or stop it", null, attendant.SetPlayer, attendant.StartOrStop);
    }

    /// <summary>How much the rock still holds.</summary>
    static void Tells(Site at, materialExtractionStationSystem drill)
    {
        // a machine speaks one language
        Label left = new() { Size = 40, Color = new(.4f, 1, .6f), IsPlain = true, Align = Align.Center };
        materialExtractionStationUISystem display = new() { mainMaterialExtractionStationSystem = drill, materialsZonesStateText = left };
        drill.eventOnActivateStation.Add(display.setExtractionActiveState, true);
        drill.eventonDeactivateStation.Add(display.setExtractionActiveState, false);
        at.Put(new("Display")
        {
            Scale = new(Screens.Unit),
            Parts = [new Pane { Size = new Vector2(.32f, .28f) / Screens.Unit }, new Canvas { Space = CanvasSpace.World }, display,
                Screens.Words(left, default, new(600, 400))]
        });
    }

    /// <summary>Whatever lies in it is smelted once the fire is lit.</summary>
    static void Furnace(Site at)
    {
        at.Block(Stuffs.Stone, new(0, .7f, 0), new(1.5f, 1.4f, 1.3f)).Tube(Stuffs.Stone, new(0, 1.4f, .1f), new(0, 3.1f, .1f), .34f, .26f, 9)
            .Box(Stuffs.Dark, new(0, .55f, -.66f), new(.7f, .55f, .03f));
        SceneObject fire = new("Fire") { Position = new(0, .5f, -.8f), Parts = [new Light { Color = Lamps.Flame, Intensity = 9, Range = 7 }] };
        Site glow = new();
        glow.Box(Stuffs.Glow(new Color(1, .35f, .08f) * 4), new(0, .02f, .1f), new(.56f, .36f, .03f));
        fire.Add(glow.Finish());
        fire.Active = false;

        inventoryBankSystem inside = new() { useInventoryFromThisBank = true, takesOnly = ["Iron Ore", "Coal"] };
        processStationSystem smelter = new()
        {
            stationName = "Furnace", materialProcessNameList = ["Iron Bar"], processRate = 2.5f, inventoryBankMaterialsSource = inside,
            inventoryBankMaterialsProcessed = inside, inventoryBankEnergySource = inside, useEnergyToExtract = true, useEnergyFromInventoryBank = true,
            energyObjectName = "Coal", energyToUseAmount = 1, useEnergyRate = 3, maxEnergyAmount = 10, currentEnergyAmount = 1,
        };
        Hearth hearth = new() { smelter = smelter, fire = fire };
        Attendant attendant = new()
        {
            machine = smelter, switches = smelter.toggleProcessStation, needs = ("Iron Ore", 2),
            work = "Makes an iron bar of two lumps of ore, and burns coal for that."
        };
        at.Put(new("Smelter") { smelter, hearth, attendant, fire });
        at.At(0, 0, -.7f).Device("Furnace", "Look into it", inside, inside.setCurrentPlayer, inside.activateInventoryBank);
        var lever = at.At(1.25f, 0, -.5f);
        lever.Block(Stuffs.Iron, new(0, .5f, 0), new(.12f, 1, .12f), Ground.Metal).Ball(Stuffs.RedRust, new(0, 1.08f, 0), new(.16f), 9);
        lever.Device("Bellows", "Light it or put it out", null, attendant.SetPlayer, attendant.StartOrStop);
    }

    internal static void Bench(Site at)
    {
        at.Block(Stuffs.Oak, new(0, .9f, 0), new(2.4f, .09f, .8f), Ground.Wood);
        foreach (int side in (int[])[-1, 1]) at.Block(Stuffs.Oak, new(side * 1.05f, .43f, 0), new(.12f, .86f, .7f), Ground.Wood);
        at.Block(Stuffs.Crate, new(0, 1.7f, .42f), new(2.4f, 1.5f, .05f), Ground.Wood).Box(Stuffs.Iron, new(-.8f, 1.02f, .1f), new(.3f, .16f, .14f))
            .Box(Stuffs.Iron, new(-.8f, 1.13f, .1f), new(.44f, .08f, .18f));
        for (int i = 0; i < 5; i++) at.Rod(i % 2 == 0 ? Stuffs.Steel : Stuffs.Deal, new(.1f + i * .2f, 1.4f, .38f), new(.1f + i * .2f, 1.95f, .38f), .03f);
        SceneObject shown = new("Shown") { Position = new(.2f, 1.1f, -.05f) };
        craftingWorkbenchSystem bench = new() { workbenchID = 1, showCurrentObjectMesh = true, currentObjectMeshPlaceTransform = shown.Transform };
        WorkingPlace place = new() { bench = bench };
        at.Put(new("Bench") { bench, place, shown });
        at.At(0, 0, -.4f).Device("Workbench", "Make something", null, place.SetPlayer, place.OpenOrClose);
        at.At(0, 0, -.3f).HangingLamp(2.6f, .3f, Lamps.Warm, 5, 7);
    }

    /// <summary>Sold from before the spot.</summary>
    internal static void Stall(Site at, params (string Name, int Amount)[] sells)
    {
        inventoryBankSystem shop = new() { useAsVendorSystem = true };
        vendorSystem stock = new()
        {
            saveCurrentVendorInventoryToSaveFile = true, useGeneralBuyPriceMultiplier = true, generalBuyPriceMultiplayerPercentage = 1,
            useGeneralSellPriceMultiplier = true, generalSellPriceMultiplayerPercentage = 1,
            inventoryListManagerList = [.. sells.Select(one => new inventoryListElement { inventoryObjectName = one.Name, amount = one.Amount })],
        };
        at.Put(new("Stock") { stock });
        at.Device("Stall", "Buy or sell", shop, shop.setCurrentPlayer, shop.activateInventoryBank);
    }
}

/// <summary>Gives in to hard blows at once, and to fists after a while.</summary>
public class Quarry : Behaviour
{
    /// <summary>Damage for which something breaks off. A hammer does so much.</summary>
    const float Firm = 30;

    public materialsZoneSystem zone;

    float cracked;

    /// <summary>Whoever strikes has what comes off beside him, whichever side he stands on.</summary>
    public void FallBefore(SceneObject who)
    {
        if (who != null) zone.positionToSpawnExtractedObjects.Position = FreeGround.Before(who.Transform);
    }

    public void Strike(float damage)
    {
        for (cracked += damage; cracked >= Firm; cracked -= Firm) zone.checkMaterialZoneToExtractExternally();
    }
}

/// <summary>Whoever carries something to put up learns why he can't any longer.</summary>
public class TellsBuilders : Behaviour
{
    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Get<playerComponentsManager>()?.mainCraftingSystem is { IsPlacing: true } builder) builder.Get<BuildingHands>().SayKeptFree();
    }
}

/// <summary>A fire under what shall melt, as long as there is something to burn and something to smelt.</summary>
public class Hearth : Behaviour
{
    public processStationSystem smelter;
    public SceneObject fire;

    protected override void OnFrame()
    {
        if (fire.Active != smelter.stationActive) fire.Active = smelter.stationActive;
    }
}

/// <summary>Dust and chips where a drill goes into the rock.</summary>
public class Grinds : Behaviour
{
    const float Every = .45f;

    public materialExtractionStationSystem drill;
    public Transform bites;

    float next;

    protected override void OnFrame()
    {
        if (!drill.stationActive || Time.Now < next) return;

        next = Time.Now + Every;
        Effects.Show(ImpactSurfaces.ParticlesOf(Stuffing.Concrete), bites.Position, bites.Right);
    }
}

/// <summary>A bench: whoever uses it sees what can be made there.</summary>
public class WorkingPlace : Behaviour
{
    static readonly Sound knock = Blows.Metal("work", 540, .35f, .5f);

    public craftingWorkbenchSystem bench;

    playerComponentsManager who;
    Routine working;

    /// <summary>Whoever walks away, or whose menu closes, works here no longer.</summary>
    protected override void OnFrame()
    {
        if (who?.mainCraftingUISystem is not { menuOpenedFromWorkbench: true } menu) return;

        if (!menu.menuOpened) bench.deactivateWorkBench(who.SceneObject);
        else if (menu.anyObjectToCraftInTimeActive() && working is not { IsRunning: true }) StartRoutine(ref working, Hammer());
    }

    /// <summary>His hands are at it as long as it takes.</summary>
    IEnumerator<Wait> Hammer()
    {
        who.mainCraftingSystem.checkStateOnCraftObject();
        float done = 0;
        foreach (float falls in Clips.HammerFalls)
        {
            yield return Wait.Seconds(falls - done);
            Sounds.PlayAt(knock, Transform.ToWorldPoint(new(0, 1, 0)));
            done = falls;
        }
        yield return Wait.Seconds(Clips.AtTheBench.Length - done);
    }

    public void SetPlayer(SceneObject player) => who = player?.Get<playerComponentsManager>();

    public void OpenOrClose()
    {
        if (who?.mainCraftingUISystem is not { } menu) return;

        if (!menu.menuOpened) bench.activateWorkbench(who.SceneObject);
        menu.openOrCloseMenuFromTouch();
    }
}

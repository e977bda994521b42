/*
 * Builds a workbench and opens the menu there in which a player changes the parts of his gun. Put
 * places the wood and iron, then joins the menu, its opener and the bench to one device. Using the
 * device leads to Fit, which relies on the opener already knowing the current player.
 */
namespace HollowHunt;

/// <summary>A bench with a vice: whoever has a gun in his hands fits parts to it there.</summary>
public class PartsBench : Behaviour
{
    const float Told = 3;

    public openMenuSystem opener;

    /// <summary>
    /// Works as a switch: whoever is already editing closes the menu with the same use. LayOut has
    /// to succeed before the menu opens, and if it doesn't, nothing happens.
    /// </summary>
    public void Fit()
    {
        if (opener.currentPlayer?.Get<playerComponentsManager>() is not { mainPlayerWeaponsManager: { } weapons } who) return;
        if (weapons.editingWeaponAttachments)
        {
            opener.closeMenu();
            return;
        }
        if (!Attachments.LayOut(weapons)) return;

        if (weapons.isPlayerCarringWeapon()) opener.openMenu();
        else who.mainUsingDevicesSystem.checkShowObjectMessage("Take a gun into your hands first", Told);
    }

    static readonly Material planks = new() { Surface = SurfaceKind.Planks, Color = new(.4f, .28f, .18f), Wear = .5f };

    /// <summary>As long as two arms, seen from before it.</summary>
    public static void Put(Site at)
    {
        // The top's surface is at .91, and the solid box fills the space from the floor up to .84,
        // so nobody gets in between the legs.
        at.Block(planks, new(0, .87f, .3f), new(1.7f, .08f, .6f), Ground.Wood).Solid(new(0, .42f, .3f), new(1.7f, .84f, .6f), Ground.Wood);
        foreach (int side in (int[])[-1, 1])
            foreach (float z in (float[])[.07f, .53f]) at.Box(Stuffs.Oak, new(side * .77f, .42f, z), new(.09f, .84f, .09f));
        at.Box(Stuffs.Oak, new(0, .25f, .3f), new(1.6f, .05f, .5f)).Block(planks, new(0, 1.35f, .58f), new(1.7f, .9f, .04f), Ground.Wood);
        // two jaws, the screw between them, and its bar
        at.Box(Stuffs.Iron, new(-.45f, 1, .12f), new(.16f, .18f, .07f)).Box(Stuffs.Iron, new(-.45f, 1, .27f), new(.16f, .18f, .07f))
            .Tube(Stuffs.Iron, new(-.45f, .98f, -.1f), new(-.45f, .98f, .3f), .022f, sides: 10)
            .Tube(Stuffs.Iron, new(-.6f, .98f, -.08f), new(-.3f, .98f, -.08f), .009f, sides: 6);
        // what has been taken off others
        at.Tube(Stuffs.Dark, new(.1f, .94f, .2f), new(.36f, .94f, .3f), .027f, sides: 12)
            .Tube(Stuffs.Iron, new(.45f, .94f, .15f), new(.62f, .94f, .2f), .03f, sides: 12).Box(Stuffs.Dark, new(.3f, .93f, .42f), new(.2f, .04f, .07f));
        // Five barrels, .26 apart from -.6 to .44, with tops at 1.62, 1.56, 1.5, 1.62 and 1.56 and
        // radii that alternate between .012 and .018.
        for (int i = 0; i < 5; i++)
            at.Tube(Stuffs.Iron, new(-.6f + i * .26f, 1.25f, .54f), new(-.6f + i * .26f, 1.62f - i % 3 * .06f, .54f), .012f + i % 2 * .006f, sides: 8);
        at.At(0, 0, .3f).HangingLamp(1.95f, .4f, Lamps.Warm, 3, 4);

        customActionOpenMenuWeaponAttachment parts = new();
        openMenuSystem opener = new() { openMenuEnabled = true, useCustomActionOpenMenuSystem = true, mainCustomActionOpenMenuSystem = parts };
        at.Put(new("Parts of a gun") { parts, opener });
        PartsBench bench = new() { opener = opener };
        at.Device("Bench", "Fit parts to your gun", bench, opener.setCurrentPlayer, bench.Fit, hasBack: true);
    }
}

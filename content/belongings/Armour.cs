/*
 * Defines four pieces of armour, each as a thing for the bag joined with the garment that is worn,
 * and sets up a character to wear them. Give ties three parts together by name: a stat, the
 * customization system whose templates raise that stat, and the Protection behaviour that turns it
 * into a damage multiplier. The names of the pieces have to agree in All, in the table of
 * protection and in Attire.Armour.
 */
namespace HollowHunt;

/// <summary>Armour out of the bag: as it lies there, and what it is good for once it is worn.</summary>
static class Armour
{
    public const string Kind = "Armour";

    /// <summary>
    /// The last argument moves a piece from its place on the body to the origin: a helmet point at
    /// height 1.73 comes to 0. Gauntlets are also drawn together by .43 from each side, so x = .54
    /// becomes .11 and -.54 becomes -.11.
    /// </summary>
    public static readonly (Thing Thing, Garment Worn)[] All =
    [
        Of("Helmet", "Fits everybody badly. There is a name in it, and under that an older one.", 2.4f, new(.21f, .26f, .27f),
            head => head - new Vector3(0, 1.73f, -.013f)),
        Of("Breastplate", "The dent in front was made from outside, the one behind from within.", 6.5f, new(.56f, .48f, .3f),
            chest => chest - new Vector3(0, 1.3f, .004f)),
        // both hands, side by side
        Of("Gauntlets", "Whoever wore them bit through the left strap.", 1.6f, new(.44f, .17f, .11f),
            hand => hand - new Vector3(MathF.Sign(hand.X) * .43f, 1.113f, -.016f)),
        Of("Greaves", "Still muddy, up to the knee.", 3.8f, new(.39f, .7f, .18f), leg => leg - new Vector3(0, .51f, .012f)),
    ];

    /// <summary>How much of every blow it takes, in hundredths.</summary>
    static readonly (string Piece, float Protection)[] good = [("Helmet", 10), ("Breastplate", 25), ("Gauntlets", 5), ("Greaves", 10)];
    /// <summary>
    /// Comes on top for the full set: 10 + 25 + 5 + 10 = 50 for the pieces, and 60 with this.
    /// </summary>
    const float GoodTogether = 10;

    /// <summary>
    /// A piece named twice counts once, and unknown names add nothing. The extra for the full set
    /// isn't in it.
    /// </summary>
    public static float ProtectionOf(IEnumerable<string> worn) => good.Where(g => worn.Contains(g.Piece)).Sum(static g => g.Protection);

    /// <summary>
    /// The solid box is centred on the origin, so place has to bring the shape there too. The
    /// heavier the piece, the lower the number for its sound when hit: 420 / 2.4 + 180 = 355 for
    /// the helmet, about 245 for the breastplate.
    /// </summary>
    static (Thing, Garment) Of(string name, string description, float weight, Vector3 size, Func<Vector3, Vector3> place)
    {
        var worn = Array.Find(Attire.Armour, piece => piece.Name == name);
        return (new(name)
        {
            Description = description, Weight = weight, Solid = [new(-size / 2, size / 2)], Portrait = new(12, 152, 0),
            Sounds = new() { Hit = Blows.Metal(name, 420 / weight + 180, .35f), Keep = Blows.Metal(name + " kept", 700, .12f, .25f) },
            Shape = thing =>
            {
                // Only some garments have cloth under the steel. Both meshes are passed as
                // functions and read when they are asked for.
                if (worn.Shape != null) thing.Worn("Lining", Skin.Material, () => worn.Cloth, place);
                thing.Worn("Plates", Garment.Steel, () => worn.Steels, place);
            },
        }, worn);
    }

    public static void Give(playerComponentsManager character)
    {
        var protection = character.Add(new Protection());
        // Every change of the stat calls Change, which keeps the multiplier in step as pieces come
        // and go.
        Stats.Of(character).Add(new() { Name = Protection.Stat, eventToIncreaseStat = { protection.Change } });
        // nobody looks at himself in the dark
        SceneObject lamp = new("Lamp for oneself")
        {
            Position = new(-.6f, .5f, 0), Parts = [new Light { Color = new(1, .95f, .86f), Intensity = 5, Range = 6, Size = .8f }]
        };
        // Off until the menu opens; it hangs on the camera and so lights whatever that looks at.
        lamp.Active = false;
        character.mainPlayerCamera.mainCamera.SceneObject.Add(lamp);
        character.Add(new inventoryCharacterCustomizationSystem
        {
            eventOnOpenMenu = { { Light, lamp } }, eventOnCloseMenu = { { Darken, lamp } },
            checkAvailableArmorClothQuickAccessSlotsWhenEquippingObjectsEnabled = false, currentCategoryListToUseActive = [Kind],
            cameraPositionOffset = new(1.15f, 1.1f, 3.1f), cameraEulerOffset = new(0, 165, 0), characterRotationSpeed = 170,
            mainArmorClothPieceTemplateData = new()
            {
                armorClothPieceTemplateList = [.. good.Select(
                    g => new armorClothPieceTemplate { Name = g.Piece, armorClothStatsInfoList = [Protects(g.Protection)] })]
            },
            mainFullArmorClothTemplateData = new()
            {
                fullArmorClothTemplateList =
                [
                    new() { Name = Kind, fullArmorPiecesList = [.. good.Select(g => g.Piece)], armorClothStatsInfoList = [Protects(GoodTogether)] },
                ],
            },
        });
    }

    static void Light(SceneObject lamp) => lamp.Active = true;
    static void Darken(SceneObject lamp) => lamp.Active = false;

    /// <summary>
    /// Has to use the very name under which Give adds the stat.
    /// </summary>
    static armorClothStatsInfo Protects(float by) => new() { Name = Protection.Stat, statAmount = by };
}

/// <summary>Whoever wears armour is hurt less.</summary>
public class Protection : Behaviour
{
    public const string Stat = "Protection";

    /// <summary>
    /// Change uses both, so they must be there before the stat first changes.
    /// </summary>
    public health life;
    public playerStatsSystem stats;

    /// <summary>
    /// Takes the new total from the stats and not the amount handed in, so repeated calls don't add
    /// up.
    /// </summary>
    public void Change(float by)
    {
        life.setGeneralDamageMultiplerActiveState(true);
        // A stat of 25 gives .75 of the damage, the full set with 60 gives .4, and 0 gives all of
        // it.
        life.setGeneralDamageMultiplierValue(1 - stats.getStatValue(Stat) / 100);
    }
}

/*
 * Makes worn armour protect its wearer and turns it into loose things when it bursts or he dies.
 * Give runs once for a character: it gives the head and chest spots an amount of their own that
 * can run out, and adds the helpers. From then on the health component calls Lose for a single
 * piece and Leave at death. Both end in Protect, which works out the protection again from the
 * pieces still worn.
 */
namespace HollowHunt;

/// <summary>
/// The armour that somebody wears: it helps him as it would anybody, and lies beside him once he is down. What is struck hard
/// enough comes off before that, and whatever it covered is bare.
/// </summary>
public class Spoils : Behaviour
{
    /// <summary>What covers what, and how much that takes.</summary>
    static readonly (string Piece, Bone Covers, float Takes)[] plates = [("Helmet", Bone.Head, 35), ("Breastplate", Bone.Chest, 45)];

    /// <summary>
    /// State names are a piece and one of these endings, such as "Helmet on". Give registers them
    /// and Protect looks them up, so both must build them alike.
    /// </summary>
    const string On = " on", Off = " off";

    public health life;
    public characterCustomizationManager looks;
    public characterCustomizationInventoryHelper worn;
    public setHealthCustomWeakSpotID covers;

    public static void Give(SceneObject character)
    {
        var looks = character.GetBelow<characterCustomizationManager>(inactiveToo: true);
        var life = character.Get<health>();
        Spoils own = new() { life = life, looks = looks, worn = new() { mainCharacterCustomizationManager = looks }, covers = new() { mainHealth = life } };
        life.deadFuncionCall.Add(own.Leave);
        life.advancedSettings.useHealthAmountOnSpotEnabled = true;
        foreach (var (piece, bone, takes) in plates)
        {
            string part = Skeleton.NameOf(bone);
            // ID 1 is the same that State uses below; it ties the amount on the spot to the state
            // that switches it on or off.
            life.advancedSettings.weakSpots.Find(spot => spot.name == part).customStateHealthAmountOnSpotInfoList.Add(
                new() { ID = 1, name = piece, healhtAmountOnSpot = takes, eventOnEmtpyHealthAmountOnSpot = { { own.Lose, piece } } });
            own.covers.customStateInfoList.AddRange([State(piece + On, part, true), State(piece + Off, part, false)]);
        }
        // The two helpers go on before the behaviour whose OnStart uses them.
        foreach (var part in (Component[])[own.worn, own.covers, own]) character.Add(part);

        static setHealthCustomWeakSpotID.customStateInfo State(string name, string part, bool covered) => new()
        {
            Name = name, healthCustomWeakSpotInfoList = [new()
            {
                Name = part, ID = 1, useCustomStateHealthAmountOnSpotEnabled = covered, setUseHealthAmountOnSpot = true, useHealthAmountOnSpotState = covered
            }]
        };
    }

    protected override void OnStart()
    {
        worn.mainInventoryListManager = inventoryListManager.Instance;
        Protect();
    }

    public void Leave()
    {
        worn.storeCustomizationElementsAsInventory();
        // The list is what the call above has stored, so the order matters.
        foreach (var piece in worn.inventoryList) Drop(piece.Name, FreeGround.Before(Transform) + Vector3.UnitY * .4f);
        Protect();
    }

    /// <summary>It bursts off him.</summary>
    public void Lose(string piece)
    {
        // A piece that has already gone isn't dropped a second time.
        if (!looks.currentPiecesList.Contains(piece)) return;

        Drop(piece, FreeGround.Before(Transform) + Vector3.UnitY * 1.1f);
        Sounds.PlayAt(Array.Find(Armour.All, one => one.Thing.Name == piece).Thing.Sounds.Hit, Transform.Position + Vector3.UnitY * 1.3f);
        Protect();
    }

    void Drop(string piece, Vector3 place)
    {
        // Taken off the body before it is put into the world, so that the same piece isn't in
        // both.
        looks.setObjectState(false, piece, false, "", false);
        worn.mainInventoryListManager.spawnInventoryObjectByName(piece, 1, place, Transform.Rotation);
    }

    void Protect()
    {
        // Each plate is set, worn or not, so a spot that has become bare loses its own amount as
        // well.
        foreach (var (piece, _, _) in plates) covers.setHealthCustomWeakSpotIDByName(piece + (looks.currentPiecesList.Contains(piece) ? On : Off));
        life.setGeneralDamageMultiplerActiveState(true);
        // Protection counts in percent: 30 leaves a multiplier of .7.
        life.setGeneralDamageMultiplierValue(1 - Armour.ProtectionOf(looks.currentPiecesList) / 100);
    }
}

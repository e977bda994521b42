namespace HollowHunt;

/// <summary>The armour that somebody wears: it helps him as it would anybody, and lies beside him once he is down.</summary>
public class Spoils : Behaviour
{
    public health life;
    public characterCustomizationManager looks;
    public characterCustomizationInventoryHelper worn;

    public static void Give(SceneObject character)
    {
        var looks = character.GetBelow<characterCustomizationManager>(inactiveToo: true);
        Spoils own = new() { life = character.Get<health>(), looks = looks, worn = new() { mainCharacterCustomizationManager = looks } };
        own.life.deadFuncionCall.Add(own.Leave);
        character.Add(own.worn);
        character.Add(own);
    }

    protected override void OnStart()
    {
        worn.mainInventoryListManager = inventoryListManager.Instance;
        Protect();
    }

    public void Leave()
    {
        worn.storeCustomizationElementsAsInventory();
        foreach (var piece in worn.inventoryList)
        {
            looks.setObjectState(false, piece.Name, false, "", false);
            worn.mainInventoryListManager.spawnInventoryObjectByName(piece.Name, 1, FreeGround.Before(Transform) + Vector3.UnitY * .4f, Transform.Rotation);
        }
        Protect();
    }

    void Protect()
    {
        life.setGeneralDamageMultiplerActiveState(true);
        life.setGeneralDamageMultiplierValue(1 - Armour.ProtectionOf(looks.currentPiecesList) / 100);
    }
}

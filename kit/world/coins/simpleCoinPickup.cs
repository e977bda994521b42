namespace Qorvel;

/// <summary>Coins that go into the pocket of whoever finds them.</summary>
public class simpleCoinPickup : Behaviour
{
    public int coinAmount = 1;
    /// <summary>What is gone afterwards.</summary>
    public SceneObject coinPickupGameObject;

    public void checkToPickCoin(SceneObject character)
    {
        if (character?.GetBelow<coinPocketSystem>() is not { pickCoinsEnabled: true } pocket) return;

        pocket.addCoinAmount(coinAmount);
        coinPickupGameObject?.Destroy();
    }
}

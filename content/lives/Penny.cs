namespace HollowHunt;

/// <summary>Somebody has lost it on his way home, and whoever comes by has it.</summary>
public class Penny : Behaviour
{
    /// <summary>What the stall gives for one.</summary>
    const int Worth = 2;

    static readonly Material brass = new() { Surface = SurfaceKind.Metal, Color = new(.85f, .6f, .22f), Metal = .8f, Shine = .7f };
    static readonly Sound rings = new("penny", 3, i => Signals.Strings([2900 + i * 90, 4350, 6100], .5f, t => MathF.Exp(-t * 11)).Loud(-24).Samples);

    [Kept] public bool isTaken;

    readonly simpleCoinPickup coin = new();

    /// <summary>Who has none finds none.</summary>
    public static coinPocketSystem Pocket(playerComponentsManager character)
    {
        coinPocketSystem pocket = new() { useEventsOnPickedCoin = true };
        pocket.eventOnPickedCoin.AddListener(() => character.mainCurrencySystem?.increaseTotalMoneyAmount(Worth));
        return pocket;
    }

    public static void Scatter(Site site, params (float X, float Y, float Z)[] places)
    {
        foreach (var (x, y, z) in places)
        {
            var at = site.At(x, y + .012f, z);
            at = at.Turned(at.Luck(0, 360), at.Luck(-8, 8, 1));
            Site disc = new();
            disc.Tube(brass, new(0, -.006f, 0), new(0, .006f, 0), .05f, sides: 14).Tube(brass, new(0, .006f, 0), new(0, .009f, 0), .032f, sides: 10);
            Penny penny = new();
            penny.coin.coinPickupGameObject = new("Coin") { disc.Finish() };
            at.Prepare(rings).Put(new("Penny")
            {
                penny, penny.coin, penny.coin.coinPickupGameObject, new SphereCollider { IsTrigger = true, Center = new(0, .3f, 0), Radius = .7f }
            });
        }
    }

    protected override void OnStart()
    {
        if (isTaken) coin.coinPickupGameObject.Destroy();
        else Qorvel_Utils.Manager<pickUpManager>()?.setPickUpIcon(SceneObject, "", "");
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (isTaken || other.SceneObject.GetBelow<coinPocketSystem>() is not { pickCoinsEnabled: true }) return;

        isTaken = true;
        coin.checkToPickCoin(other.SceneObject);
        Sounds.PlayAt(rings, Transform.Position);
        Qorvel_Utils.Manager<pickUpManager>()?.removeTarget(SceneObject);
    }
}

namespace HollowHunt;

static class Warmth
{
    /// <summary>A fire at which wounds close, as long as one stays.</summary>
    public static void Put(Site at)
    {
        at.Brazier();
        at.Put(new("Warmth")
        {
            new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(5, 2, 5) },
            new damageOrHealTrigger { useWithPlayer = true, addAmountEnabled = true, canHeal = true, healRate = .5f, healtAmount = 2 }
        });
    }
}

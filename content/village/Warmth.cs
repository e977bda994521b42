namespace HollowHunt;

static class Warmth
{
    /// <summary>A fire at which wounds close, as long as one stays.</summary>
    public static void Put(Site at)
    {
        at.Brazier();
        // somebody has more of it than he can eat
        at.Put(Soup(new(-1.1f, .06f, -.5f), 40));
        at.Put(new("Warmth")
        {
            new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(5, 2, 5) },
            new damageOrHealTrigger { useWithPlayer = true, addAmountEnabled = true, canHeal = true, healRate = .5f, healtAmount = 2 }
        });
    }

    /// <summary>Eaten where it stands.</summary>
    public static SceneObject Soup(Vector3 place, float turn) =>
        Helpful.Lies(HollowHunt.Soup.Thing, new generalPickup { statInfoList = [.. Fed.Stats.Select(static stat =>
            new generalPickup.statInfo { Name = stat, amountToAdd = HollowHunt.Soup.Fills })] }, 1, "You can feel your feet again.", place, turn);
}

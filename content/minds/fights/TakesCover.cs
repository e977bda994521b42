namespace HollowHunt;

/// <summary>Runs behind something while he loads, or when he has lost much blood.</summary>
public sealed class TakesCover : RunningAside
{
    /// <summary>Metres to a place behind something, as high as what has to be hidden there; and seconds for which he stays, at the least.</summary>
    const float Near = 1.5f, Far = 6.5f, High = 1.05f, Stays = 1.6f;

    /// <summary>The share of his life below which he hides when he is hit, and seconds until he does so again.</summary>
    const float Weak = .5f, Again = 7;

    bool loads;
    float before, again;

    public override void Notice()
    {
        var life = mind.Get<health>();
        bool loaded = loads, isHurt = life.healthAmount < before;
        before = life.healthAmount;
        var gun = mind.Get<playerWeaponsManager>()?.currentWeaponSystem;
        loads = gun is { reloading: true };
        if (!HasTime) return;

        if (loads && !loaded) Hide(gun.weaponSettings.reloadTimeThirdPerson + Stays);
        else if (isHurt && life.healthAmount < life.maxHealthAmount * Weak && Time.Now > again) Hide(Stays * 2);
    }

    void Hide(float seconds)
    {
        again = Time.Now + Again;
        var eyes = senses.placeToShoot.Position;
        Vector3? best = null;
        float least = float.PositiveInfinity;
        for (int i = 0; i < 40; i++)
        {
            var way = Quaternion.Euler(0, i * 36, 0).Forward * Maths.Lerp(Near, Far, i / 10 / 3f);
            if (Circling.Ground(senses, Here + way) is not { } spot
                || !Physics.Line(eyes, spot + Vector3.Up * High, GameLayers.Ground, triggers: false)) continue;

            // rather behind something near than on the other side of his prey
            float cost = way.Length() + (Vector3.Distance(spot, eyes) < Near ? Far : 0);
            if (cost < least) (best, least) = (spot, cost);
        }
        if (best is { } found) GoTo(found, seconds);
    }

    public override void Begin()
    {
        Brain.stopAim();
        base.Begin();
    }
}

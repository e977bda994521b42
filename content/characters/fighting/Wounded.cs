namespace HollowHunt;

/// <summary>Whoever is hit shows it where it happened: blood, a wound that stays, and a jerk of that part of his body.</summary>
public class Wounded : Behaviour
{
    /// <summary>A wound's size in metres, and how much damage makes a large one.</summary>
    const float Smallest = .03f, Largest = .06f, Heavy = 60;

    /// <summary>Degrees a second for a point of damage, and at most.</summary>
    const float Jerk = 17, Most = 620;

    /// <summary>Metres to the ground for whoever has fallen, and from there to what hurts.</summary>
    const float Deep = 3, Low = .3f;

    public health life;
    /// <summary>Otherwise it only jerks.</summary>
    public bool bleeds = true;

    public static void Give(SceneObject character)
    {
        var life = character.Get<health>();
        Wounded wounded = new() { life = life };
        (life.useImpactSurface, life.impactDecalIndex) = (true, (int)Stuffing.Flesh);
        life.eventOnDamage.Add(wounded.Show);
        life.resurrectFunctionCall.Add(wounded.Heal);
        character.Add(wounded);
        character.Add(new Jerks());
    }

    public void Show()
    {
        var blow = life.lastBlow;
        // fire, gas and falls leave no wounds
        if (blow.Attacker == null || blow.IsConstant || blow.Amount <= 0) return;

        bool isShot = blow.Projectile != null && blow.Projectile.Get<projectileSystem>() is not null;
        var way = blow.Direction == Vector3.Zero || !isShot ? (Transform.Position - blow.Attacker.Transform.Position).WithY(0) : -blow.Direction;
        way = way == Vector3.Zero ? Transform.Forward : way.Normalized;
        blow.Attacker.Get<HitMark>()?.Show(life.healthAmount <= 0, blow.Position);

        float size = float.Lerp(Smallest, Largest, MathF.Min(1, blow.Amount / Heavy));
        if (bleeds)
            foreach (var skin in GetAllBelow<SkinnedMeshRenderer>()) skin.Wound(blow.Position, way, size);
        // a shot throws out its own
        // whoever falls is still in the air as he feels it, and bleeds where he lies
        var place = blow.Attacker == SceneObject && Physics.Ray(blow.Position, -Transform.Up, out var ground, Deep, GameLayers.Ground, triggers: false)
            ? ground.Point + Transform.Up * Low : blow.Position;
        if (bleeds && !isShot) Effects.Show(Effects.HitFlesh, place, -way);
        if (!life.dead) Get<Jerks>().Push(blow.Position, way, MathF.Min(blow.Amount * Jerk, Most));
    }

    void Heal()
    {
        foreach (var skin in GetAllBelow<SkinnedMeshRenderer>(inactiveToo: true)) skin.Heal();
    }
}

namespace HollowHunt;

/// <summary>Whatever follows somebody and only just misses him bursts beside him, instead of circling round him.</summary>
public class NearMiss : Behaviour
{
    /// <summary>Metres within which it is a near miss.</summary>
    const float Near = 2;

    projectileSystem rocket;
    float nearest;

    protected override void OnStart() => rocket = Get<projectileSystem>();
    protected override void OnEnable() => nearest = Near;

    protected override void OnFrame()
    {
        if (rocket.projectileUsed || rocket.Followed is not { IsDestroyed: false } him) return;

        float now = Vector3.Distance(him.Position, Transform.Position);
        // as soon as it leaves him
        if (now > nearest && nearest < Near) rocket.checkExplodeProjectile();
        nearest = MathF.Min(now, nearest);
    }
}

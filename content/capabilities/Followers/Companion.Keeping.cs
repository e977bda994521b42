namespace HollowHunt;

/// <summary>How he keeps up with his leader without being in his way.</summary>
partial class Companion
{
    /// <summary>Metres behind him, and metres a second of the fastest run.</summary>
    const float Heel = 2.1f, Runs = 4.6f;

    void Keep(SceneObject leader)
    {
        if (legs.getCurrentTarget() != leader.Transform) return;

        // as fast as he goes, and a little faster the farther he is
        float pace = leader.Get<Body>().Velocity.WithY(0).Length() / Runs;
        float far = MathF.Max(legs.currentDistanceToTarget, legs.getRemainingPathDistanceToTarget());
        legs.enableCustomNavMeshSpeed(Math.Clamp(pace + (far - Heel) * .25f, .4f, 1));
    }
}

namespace HollowHunt;

/// <summary>Where it can't stand, water bears a beast: it trots on, up to its back in it.</summary>
sealed class Paddles : Behaviour
{
    /// <summary>Metres of it under water, how far it may bob, and metres a second at which it comes up.</summary>
    const float Deep = 1, Bobs = .2f, Rises = 1.6f;

    SceneObject floor;

    protected override void OnStart()
    {
        // whoever gets off beside it swims
        floor = new("Water that bears it")
        {
            new BoxCollider { Center = new(0, -.1f, 0), Size = new(.9f, .2f, 2.6f) }, new footStepSurfaceSystem { surfaceName = nameof(Ground.Water) }
        };
        floor.Active = false;
        Scenes.Current.Add(floor);
    }

    protected override void OnPhysicsStep()
    {
        if (floor == null) return;

        var at = Transform.Position;
        bool swims = Water.At(at + Vector3.UnitY * (floor.Active ? Deep - Bobs : Deep)) is not null;
        if (swims)
        {
            float surface = Water.At(at + Vector3.UnitY * (Deep - Bobs)).LevelAt(at);
            floor.Transform.SetPose(at.WithY(MathF.Min(at.Y + Rises * Time.PhysicsStep, surface - Deep)), Transform.Rotation);
        }
        if (floor.Active != swims) floor.Active = swims;
    }

    protected override void OnDestroy() => floor?.Destroy();
}

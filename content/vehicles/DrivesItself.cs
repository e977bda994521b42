namespace HollowHunt;

/// <summary>A driver without hands: he plans his way over the ground, slows down before his goal and stops for whoever stands there.</summary>
public static class DrivesItself
{
    /// <summary>Metres that a car needs on both sides of its way.</summary>
    public const float Slim = 1.5f;

    /// <summary>Metres from which on it slows down, and miles in a kilometre.</summary>
    const float Slows = 34, Miles = .6213712f;

    /// <param name="stops">Metres from its goal.</param>
    /// <param name="fastest">Kilometres an hour.</param>
    /// <param name="aim">That of the driver before him.</param>
    /// <returns>It aims at an object that has to be in the scene as well.</returns>
    public static vehicleAINavMesh Give(SceneObject car, float stops, float fastest, SceneObject aim = null)
    {
        var hub = car.Get<vehicleHUDManager>();
        SceneObject wheel = new("Driver without hands");
        aim ??= new("Aim");
        vehicleAINavMesh driver = new()
        {
            agent = new() { Radius = Slim, Speed = 1000, AreaMask = WaysOnFoot.Walked }, mainInputActionManager = car.Get<inputActionManager>(),
            mainVehicleHudManager = hub, m_Rigidbody = car.Get<Body>(), vehicleTransform = car.Transform, m_Target = aim.Transform, maxSpeed = fastest * Miles,
            // the move that it is asked for is as long as the way that is left
            walkSpeed = .1f, smoothSpeedWhenCloseToTarget = false, minDistanceToFriend = stops, m_CautiousMaxDistance = Slows, m_CautiousSpeedFactor = .12f,
            m_CautiousAngularVelocityFactor = 10, m_BrakeSensitivity = .15f, m_AccelSensitivity = .1f, m_SteerSensitivity = .035f,
            m_LateralWanderDistance = .2f,
            obstacleInFrontLayermask = GameLayers.Built | 1 << GameLayers.Vehicles, obstacleInFrontRaycastOffset = 2.3f, obstacleInFrontRaycastDistance = 2.5f,
            stopIfCertainObstacleLayerDetected = true, layermaskToStopIfDetected = 1 << GameLayers.Characters | 1 << GameLayers.Hunters,
            layersToGoRound = 1 << GameLayers.Vehicles | 1 << GameLayers.Characters | 1 << GameLayers.Hunters,
            capsuleCastRadiusToStopIfDetected = .8f, capsuleCastDistanceToStopIfDetected = 2.5f,
        };
        wheel.Add(driver.agent);
        wheel.Add(driver);
        car.Add(wheel);
        hub.mainVehicleAINavMesh = driver;
        return driver;
    }
}

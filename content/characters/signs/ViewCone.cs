namespace HollowHunt;

/// <summary>Shows on the ground what somebody sees, so that one can sneak past.</summary>
public static class ViewCone
{
    /// <param name="foot">Metres from what it hangs on down to the ground.</param>
    public static fieldOfViewMeshSystem Give(SceneObject eyes, float radius, float angle, float foot)
    {
        fieldOfViewMeshSystem cone = new()
        {
            fieldOfViewActive = true, viewRadius = radius, viewAngle = angle, meshResolution = .4f, edgeResolveIterations = 5, edgeDstThreshold = .6f,
            useObstacleRaycast = true, obstacleMask = GameLayers.Ground, maskCutawayDst = 0,
            mainMeshRenderer = new() { Material = new(Shader.UnlitTransparent), CastsShadows = false },
        };
        eyes.Add(new SceneObject("View on the ground") { Position = new(0, .1f - foot, 0), Parts = [cone.mainMeshRenderer, cone] });
        return cone;
    }
}

/*
 * Draws the second leg of a caught beam and watches that its way stays free. laserDevice.connectTo
 * places and turns this object, switches it on and fills in the fields. From then on each frame
 * casts a ray: a receiver or cube keeps the circuit closed, anything else opens it through
 * disableRefractionState, which releases both ends and switches this object off.
 */
namespace Qorvel;

/// <summary>Carries a beam that was caught on to a receiver or a cube, until something crosses it.</summary>
public class laserConnector : laser
{
    public int layer;

    /// <summary>Whose beam it goes on with.</summary>
    [RunTime] public SceneObject currentLaser;
    /// <summary>The cube that it feeds.</summary>
    [RunTime] public SceneObject cubeRefractionLaser;
    /// <summary>That cube's own beam.</summary>
    [RunTime] public SceneObject laser2;
    /// <summary>What it has reached.</summary>
    [RunTime] public SceneObject receiver;

    protected override void OnFrame()
    {
        // Stands when the ray meets nothing: the beam is drawn at full length and the circuit
        // stays closed.
        laserDistance = laserDevice.Farthest;
        if (Meets(out var hit))
        {
            var found = hit.SceneObject;
            if (found.Get<laserReceiver>() is null && found.Get<refractionCube>() is null)
            {
                disableRefractionState();
                return;
            }

            // FeedCube fills laser2, so the cube is switched on once for each circuit.
            if (laser2 == null && cubeRefractionLaser != null) FeedCube(cubeRefractionLaser.Get<refractionCube>());
            laserDistance = hit.Distance;
        }
        // The points are local, so the beam runs along the direction in which connectTo turned the
        // object.
        if (lRenderer != null) (lRenderer.InWorld, lRenderer.Points) = (false, [Vector3.Zero, new(0, 0, laserDistance)]);
        animateLaser();
    }

    /// <summary>It begins on the skin of whoever caught it, and passes by him.</summary>
    bool Meets(out Hit hit)
    {
        // A small step past the catcher, so that the next ray doesn't meet the same spot again.
        const float on = .02f;
        var catcher = currentLaser?.Get<laserDevice>()?.currentPlayer;
        float gone = 0;
        while (Physics.Ray(Transform.Position + Transform.Forward * gone, Transform.Forward, out hit, laserDevice.Farthest - gone, layer))
        {
            gone += hit.Distance;
            // Counted from the start of the beam: skin at 0.3 moves the next ray to 0.32, and a
            // hit 4 further on gives 4.32.
            hit.Distance = gone;
            if (catcher == null || !hit.SceneObject.Transform.IsBelow(catcher.Transform)) return true;

            gone += on;
        }
        return false;
    }

    public void setCurrentLaser(SceneObject newLaser) => currentLaser = newLaser;
    public void setCubeRefractionLaser(SceneObject newCube) => cubeRefractionLaser = newCube;
    public void setColor() => BeamColor = currentLaser?.Get<laser>()?.BeamColor ?? BeamColor;

    /// <summary>Opens the circuit.</summary>
    public void disableRefractionState()
    {
        var cube = cubeRefractionLaser;
        var emitter = currentLaser;
        var reached = receiver;
        // Emptied before the others are told, so a call that comes back meanwhile finds nothing
        // left to undo.
        cubeRefractionLaser = laser2 = receiver = currentLaser = null;
        if (cube?.Get<refractionCube>() is { } fed)
        {
            fed.refractingLaser = false;
            fed.cubeLaserDeviceGameObject?.Active = false;
        }
        // This only takes the mark off. The device's ray stays short until it next meets nothing;
        // then its OnFrame lengthens it again.
        emitter?.Get<laserDevice>()?.setAssignLaserState(false);
        reached?.Get<laserReceiver>()?.laserDisconnected();
        SceneObject.Active = false;
    }

    void FeedCube(refractionCube cube)
    {
        laser2 = cube.cubeLaserDeviceGameObject;
        laser2.Active = true;
        // The beam leaves in the cube's own colour, whatever colour came in.
        laser2.Get<laser>().BeamColor = cube.refractionCubeColor;
    }
}

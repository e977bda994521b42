namespace Qorvel;

/// <summary>A blade that stays in whom it hits, in the nearest part of his body; the dead don't stop it.</summary>
/// <remarks>Its template names <see cref="checkObjectDetected"/> as its ability.</remarks>
public class nanoBlade : projectileSystem
{
    /// <summary>Metres of a dead body.</summary>
    const float Thick = .6f;

    public void checkObjectDetected(Collider surface)
    {
        if (!canActivateEffect(surface)) return;

        var met = surface.SceneObject;
        if (applyDamage.checkIfDead(met))
        {
            Push(met, Transform.Forward);
            Transform.Position += Transform.Forward * Thick;
            return;
        }

        projectileUsed = true;
        enableOrDisableMainTrailRenderer(false);
        LeaveMarks(met);
        setKinematicState(true);
        applyDamage.attachObjectToSurfaceFound(met.Transform, Transform, Transform.Position, checkRagdoll: true, default);
        setIgnoreParentDestroyedState(applyDamage.isCharacter(met));
        checkProjectilesParent();
        Hurt(met);
    }
}

namespace Qorvel;

/// <summary>What it hits dissolves into nothing. Its template names <see cref="checkObjectDetected"/> as its ability.</summary>
public class dissolveProjectile : projectileSystem
{
    /// <summary>What can dissolve; it only sticks in the rest.</summary>
    public int layer;
    /// <summary>These are hit as by any other projectile.</summary>
    public bool useLayerMaskToIgnore;
    public int layerMaskToIgnore;

    public float timeToDestroyObject = 0.9f, dissolveSpeed = 1;
    public Shader shaderToApply;
    public Texture dissolveTexture;
    public Color dissolveColor;
    public float dissolveColorAlpha;

    dissolveObject effect;

    public void checkObjectDetected(Collider surface)
    {
        if (!canActivateEffect(surface)) return;

        createImpactSound(currentProjectileInfo.impactAudioElement);
        var met = surface.SceneObject;
        if (useLayerMaskToIgnore && Layers.Has(layerMaskToIgnore, met.Layer))
        {
            setIgnoreProjectileWithAbilityState(true);
            checkSurface(surface);
            return;
        }

        projectileUsed = true;
        setKinematicState(true);
        checkProjectilesParent();
        if (!Layers.Has(layer, met.Layer)) return;

        var whole = applyDamage.getCharacterOrVehicle(met) ?? (met.Get<Body>() is null ? null : met);
        if (whole == null) return;
        if (whole.Get<dissolveObject>() is { } own)
        {
            Leave(own);
            return;
        }

        effect = new()
        {
            shaderToApply = shaderToApply, dissolveTexture = dissolveTexture, dissolveColor = dissolveColor, dissolveColorAlpha = dissolveColorAlpha,
            timeToDestroyObject = timeToDestroyObject, dissolveSpeed = dissolveSpeed,
        };
        whole.Add(effect);
        effect.activateDissolve(whole);
    }

    /// <summary>It dissolves already, or never does.</summary>
    protected virtual void Leave(dissolveObject met) => destroyProjectile();

    protected override void OnFrame()
    {
        if (effect is null) base.OnFrame();
        // it may have gone with what it dissolved
        else if (effect == null || effect.currentFadeValue >= 1 || effect.currentFadeValue > timeToDestroyObject) destroyProjectile();
    }

    public override void resetProjectile()
    {
        base.resetProjectile();
        effect = null;
    }
}

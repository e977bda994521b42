namespace Qorvel;

/// <summary>Lets its object fade until nothing is left of it.</summary>
public class fadeObject : Behaviour
{
    public bool vanishEnabled = true;
    /// <summary>Shares of its colour a second.</summary>
    public float vanishSpeed;
    /// <summary>Goes all at once, after some seconds.</summary>
    public bool vanishAtOnce;
    public float delayToVanishAtOnce;
    /// <summary>The first one on the object, when empty.</summary>
    public Renderer meshRenderer;
    public bool sendObjectToPoolSystemToDisable;

    Color originalColor;
    Material own;
    float goesAt = float.PositiveInfinity;
    bool fades;

    public void activeVanish(float newSpeed)
    {
        if (!vanishEnabled) return;
        if (meshRenderer == null) meshRenderer = SceneObject.GetBelow<Renderer>();
        if (meshRenderer == null) return;

        if (newSpeed > 0) vanishSpeed = newSpeed;
        if (vanishAtOnce)
        {
            goesAt = Time.Now + delayToVanishAtOnce;
            return;
        }
        // others of its kind keep their colour
        if (own == null)
        {
            originalColor = meshRenderer.Material.Color;
            meshRenderer.Material = own = new(meshRenderer.Material);
        }
        own.Color = originalColor;
        fades = SceneObject.ActiveInScene;
    }

    protected override void OnFrame()
    {
        if (fades)
        {
            own.Color = own.Color.WithAlpha(own.Color.A - Time.FrameTime * vanishSpeed);
            if (own.Color.A <= 0) Go();
        }
        else if (Time.Now >= goesAt) Go();
    }

    void Go()
    {
        (fades, goesAt) = (false, float.PositiveInfinity);
        if (sendObjectToPoolSystemToDisable) Qorvel_PoolingSystem.Despawn(SceneObject);
        else SceneObject.Destroy();
    }
}

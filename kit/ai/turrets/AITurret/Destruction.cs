namespace Qorvel;

/// <summary>It breaks apart, and its pieces lie about for a while.</summary>
public partial class AITurret
{
    public bool fadePiecesOnDeath = true;
    /// <summary>Seconds in which they fade, and after which nothing is left in any case; 0 for never.</summary>
    public float fadePiecesSpeed = 5, destroyPiecesWaitTime = 10;
    /// <summary>Of the pieces as they fade.</summary>
    public Shader transparent;
    public bool addForceToTurretPiecesOnDeath = true;
    public float forceAmountToPieces = 500, radiusAmountToPieces = 50;

    [RunTime] public bool dead;

    /// <summary>Bind it to whatever ends it.</summary>
    public void setDeathState()
    {
        if (dead) return;

        overrideTurretControlState(false);
        deactivateCurrentWeapon();
        dead = true;
        targetManager?.setAIStateToDead();
        foreach (var felt in SceneObject.GetAllBelow<Collider>()) felt.Enabled = false;
        foreach (var piece in Pieces.Loosen(SceneObject, Blow))
        {
            piece.Transform.SetParent(Transform);
            piece.SceneObject.Layer = Math.Max(Layers.Find("Ignore Raycast"), 0);
        }
        float lasts = fadePiecesOnDeath ? fadePiecesSpeed : destroyPiecesWaitTime;
        if (fadePiecesOnDeath && destroyPiecesWaitTime > 0) lasts = MathF.Min(lasts, destroyPiecesWaitTime);
        if (lasts > 0) Pieces.GoAfter(SceneObject, fadePiecesOnDeath ? 0 : lasts, fadePiecesOnDeath ? lasts : 0, transparent, null);
    }

    void Blow(Body piece)
    {
        if (addForceToTurretPiecesOnDeath) piece.AddExplosion(forceAmountToPieces, Transform.Position + Transform.Up, radiusAmountToPieces, 3);
    }
}

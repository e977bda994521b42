namespace Engine;

/// <summary>How hard a tyre holds, in times its load, by how much it slips: more and more up to the best, then less.</summary>
public struct TyreGrip()
{
    public float BestSlip = .12f, Best = 1;
    /// <summary>From here on it only slides.</summary>
    public float FullSlip = .5f, Full = .75f;

    /// <param name="slip">In times the best one.</param>
    public readonly float At(float slip) =>
        slip <= 1 ? Best : Maths.Lerp(Best, Full, Maths.SmoothStep((slip - 1) * BestSlip / MathF.Max(FullSlip - BestSlip, 1e-3f)));
}

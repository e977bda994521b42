/*
 * Draws a rope as a line of points from the hand's transform to the hook's, with waves, tremble
 * and sag laid over the straight way. DoGrapple sets the clocks back and shows the line; Draw,
 * called after each frame or at each physics step as fixedUpdateActive says, then works out the
 * points anew from both ends and the time passed. deactivateGrapplingHookEffect hides the line,
 * and Draw calls it too when the hook's transform is missing.
 */
namespace Qorvel;

/// <summary>The rope from a hand to a hook: it flies out in waves that grow smaller, and is taut in the end.</summary>
public class grapplingHookEffect : Behaviour
{
    /// <summary>How fast time passes for it; the waves and the way of the hook are so many times as fast.</summary>
    public float Speed = 3, SpiralSpeed = 4, DistanceSpeed = 2;
    public int Segments = 100;
    /// <summary>Waves for each metre, and their height upwards and aside.</summary>
    public float Frequency = .5f;
    public Vector2 Magnitude = new(1, 1);
    public float HorizontalOffset = .25f;
    /// <summary>Of what trembles besides.</summary>
    public float Strength = .5f, Scale = .25f;
    public float Gravity = .5f;
    public Curve Curve = new() { Points = [] }, MagnitudeOverTime = new() { Points = [] }, MagnitudeOverDistance = new() { Points = [] },
        GravityOverDistance = new() { Points = [] }, GravityOverTime = new() { Points = [] };

    public int layerMask;
    public bool fixedUpdateActive;
    public LineRenderer lineRenderer;
    public Transform mainCameraTransform, lineRendererOriginPositionTransform, lineRendererTargetPositionTransform;

    [RunTime] public bool grapplingHookEffectActive;

    /// <summary>
    /// Time since the throw, times Speed; how far the waves have run; and a start for the tremble,
    /// taken from the clock, so that two throws don't tremble alike.
    /// </summary>
    float passed, waved, began;

    protected override void OnStart()
    {
        if (!grapplingHookEffectActive) lineRenderer?.Enabled = false;
    }

    // where hand and hook are once everything has moved
    protected override void OnAfterFrame()
    {
        if (!fixedUpdateActive) Draw();
    }

    protected override void OnPhysicsStep()
    {
        if (fixedUpdateActive) Draw();
    }

    protected override void OnDisable() => deactivateGrapplingHookEffect();

    public void activateGrapplingHookEffect() => activateGrapplingHookEffect(mainCameraTransform?.Forward ?? default);

    public void activateGrapplingHookEffect(Vector3 direction)
    {
        if (mainCameraTransform is { } eyes && Physics.Ray(eyes.Position, direction, out var hit, layers: layerMask, triggers: false)) DoGrapple(hit.Point);
    }

    /// <summary>
    /// The far end is read from lineRendererTargetPositionTransform at each Draw, so the rope
    /// follows a hook that moves. It has to be set by then, or the first Draw takes the rope away.
    /// </summary>
    public void DoGrapple(Vector3 point)
    {
        if (lineRenderer is null || lineRendererOriginPositionTransform is null) return;

        passed = waved = 0;
        began = Time.Now * 10;
        grapplingHookEffectActive = true;
        lineRenderer.PointCount = Segments;
        // Puts the points in the hand, so that nothing of the last rope is seen before the first
        // Draw.
        Array.Fill(lineRenderer.Points, lineRendererOriginPositionTransform.Position);
        lineRenderer.Enabled = true;
    }

    public void deactivateGrapplingHookEffect()
    {
        grapplingHookEffectActive = false;
        lineRenderer?.Enabled = false;
    }

    public void setFixedUpdateActiveState(bool state) => fixedUpdateActive = state;
    public void setNewlineRendererTargetPositionTransform(Transform newTransform) => lineRendererTargetPositionTransform = newTransform;

    public void changeLineRendererOriginPositionParent(Transform newParent)
    {
        if (lineRendererOriginPositionTransform is null) return;

        lineRendererOriginPositionTransform.SetParent(newParent);
        // After SetParent, because it counts from the new parent.
        lineRendererOriginPositionTransform.LocalPosition = default;
    }

    void Draw()
    {
        if (!grapplingHookEffectActive) return;
        if (lineRendererTargetPositionTransform == null)
        {
            deactivateGrapplingHookEffect();
            return;
        }

        var from = lineRendererOriginPositionTransform.Position;
        var way = lineRendererTargetPositionTransform.Position - from;
        // Too short to give a direction. The points stay as they were and the clocks stand still.
        if (way.Length() < .01f) return;

        lineRendererOriginPositionTransform.Rotation = Quaternion.Look(way);
        Vector3 up = lineRendererOriginPositionTransform.Up, right = lineRendererOriginPositionTransform.Right;
        // The share of the way the hook has flown: at Speed 3 and DistanceSpeed 2 it grows by 6 a
        // second and is full after a sixth of a second.
        float thrown = Math.Clamp(passed * DistanceSpeed, 0, 1), length = way.Length();
        passed += Speed * Time.FrameTime;
        // Once the hook is there the waves stop running, and only their height still changes with
        // time.
        if (thrown < 1) waved += Speed * SpiralSpeed * Time.FrameTime;
        float height = MagnitudeOverTime.At(passed), weight = GravityOverTime.At(passed) * Gravity;
        var points = lineRenderer.Points;
        // Keeps a rope of one point from dividing by 0.
        int last = Math.Max(points.Length - 1, 1);
        for (int i = 0; i < points.Length; i++)
        {
            float at = i / (float)last, wave = length * thrown * at * Frequency - waved, trembles = passed - at * Scale + began,
                share = height * MagnitudeOverDistance.At(at);
            // Along the world's up, so the rope sags where the curves and Gravity multiply to less
            // than 0.
            points[i] = from + way * (thrown * at) + Vector3.UnitY * (GravityOverDistance.At(at) * weight);
            if (share == 0) continue;

            // The wave aside runs HorizontalOffset ahead of the upward one, which can wind them
            // into a spiral; 57 sets the two trembles apart.
            points[i] += up * ((WaveAt(wave) * Magnitude.Y + Noise(trembles) * Strength) * share)
                + right * ((WaveAt(wave + HorizontalOffset) * Magnitude.X + Noise(trembles + 57) * Strength) * share);
        }
    }

    /// <summary>The curve over and over.</summary>
    float WaveAt(float at) => Curve.Length > 0 ? Curve.At(at - MathF.Floor(at / Curve.Length) * Curve.Length) : 0;

    /// <summary>From -1 to 1, smooth, and never quite the same.</summary>
    static float Noise(float at) => (MathF.Sin(at * 2.1f) + MathF.Sin(at * 3.7f + 1.3f) + MathF.Sin(at * 6.1f + 4.1f)) / 3;
}

/*
 * Keeps the latest maxMarks sections of tyre marks in a ring and builds a single mesh from them.
 * AddSkidMark fills a slot, links it to the section before it and returns its number, which the
 * caller hands back for the same tyre, so each tyre has a chain of its own. Numbers keep growing
 * while the slot is the number modulo maxMarks, so a number also tells a section's age. After the
 * frame, Draw turns the linked pairs into quads, once however many sections were added.
 */
namespace Qorvel;

/// <summary>Draws the marks that sliding tyres leave; the oldest go when there are too many.</summary>
public class skidsManager : Behaviour
{
    public bool skidsEnabled = true;
    /// <summary>
    /// Sizes the arrays in OnStart and serves as the modulus afterwards, so it must not change once
    /// the game runs.
    /// </summary>
    public int maxMarks = 1000;
    /// <summary>Metres.</summary>
    public float markWidth = .3f, groundOffset = .02f;
    /// <summary>Shows them with its material, by the opacity of each corner.</summary>
    public MeshRenderer originalMesh;

    markSection[] skidmarks;
    /// <summary>
    /// Counts the sections ever added, not those still held; it is the next one's number.
    /// </summary>
    int numMarks;
    bool updated;
    Mesh currentMesh;

    protected override void OnStart()
    {
        skidmarks = new markSection[maxMarks];
        for (int i = 0; i < maxMarks; i++) skidmarks[i] = new();
        currentMesh = new()
        {
            Name = "Skid marks", Positions = new Vector3[maxMarks * 4], Normals = new Vector3[maxMarks * 4], Colors = new Color[maxMarks * 4],
            Uvs = new Vector2[maxMarks * 4], Triangles = new int[maxMarks * 6]
        };
        if (originalMesh == null) return;

        // its corners are places in the world, and stay when the vehicle drives on
        Transform.SetParent(null);
        originalMesh.Transform.SetParent(Transform);
        originalMesh.Transform.SetPose(Vector3.Zero, Quaternion.Identity);
        originalMesh.Mesh = currentMesh;
    }

    protected override void OnAfterFrame()
    {
        // Sections added before skids were switched off stay pending and are drawn once they are
        // on again.
        if (skidsEnabled && updated) Draw();
    }

    public void setSkidsEnabledState(bool state) => skidsEnabled = state;

    /// <param name="lastIndex">What the call before answered for the same tyre; -1 begins a new mark.</param>
    /// <returns>The section's number, or -1 when nothing was added.</returns>
    public int AddSkidMark(Vector3 pos, Vector3 normal, float intensity, int lastIndex)
    {
        // Also answers -1 before OnStart and for a ring of no slots, which would otherwise mean a
        // remainder by zero. An intensity of 0 still adds a section.
        if (!skidsEnabled || intensity < 0 || skidmarks is not { Length: > 0 }) return -1;

        // With 1000 slots, section 1000 overwrites section 0.
        var section = skidmarks[numMarks % maxMarks];
        section.position = pos + normal * groundOffset;
        section.normal = normal;
        // Becomes the opacity of the corners, hence at most 1.
        section.intensity = MathF.Min(intensity, 1);
        section.lastIndex = lastIndex;
        // A first section has no direction yet, so its two edges wait until the second one
        // arrives.
        if (lastIndex != -1)
        {
            var before = skidmarks[lastIndex % maxMarks];
            // At right angles to both the way travelled and the ground's normal, half the width to
            // each side.
            var across = Vector3.Cross(section.position - before.position, normal).Normalized * (markWidth / 2);
            (section.positionLeft, section.positionRight) = (section.position + across, section.position - across);
            // where a mark begins it has its full width at once
            if (before.lastIndex == -1) (before.positionLeft, before.positionRight) = (before.position + across, before.position - across);
        }
        updated = true;
        return numMarks++;
    }

    void Draw()
    {
        updated = false;
        int quad = 0;
        for (int i = 0; i < Math.Min(numMarks, maxMarks); i++)
        {
            var section = skidmarks[i];
            // Skips beginnings, which have nothing to join, and links to sections already
            // overwritten or next to be. With 1000 slots and 1500 sections added, 500 to 1499 are
            // held, and a link to 500 or below is left out.
            if (section.lastIndex == -1 || section.lastIndex <= numMarks - maxMarks) continue;

            var before = skidmarks[section.lastIndex % maxMarks];
            // Four corners for each quad: old left, old right, new left, new right. Its two
            // triangles share the edge from old right to new left.
            int at = quad * 4;
            ((ReadOnlySpan<Vector3>)[before.positionLeft, before.positionRight, section.positionLeft, section.positionRight])
                .CopyTo(currentMesh.Positions.AsSpan(at));
            ((ReadOnlySpan<Vector3>)[before.normal, before.normal, section.normal, section.normal]).CopyTo(currentMesh.Normals.AsSpan(at));
            Color old = new(0, 0, 0, before.intensity), now = new(0, 0, 0, section.intensity);
            ((ReadOnlySpan<Color>)[old, old, now, now]).CopyTo(currentMesh.Colors.AsSpan(at));
            ((ReadOnlySpan<Vector2>)[new(0, 0), new(1, 0), new(0, 1), new(1, 1)]).CopyTo(currentMesh.Uvs.AsSpan(at));
            ((ReadOnlySpan<int>)[at, at + 2, at + 1, at + 2, at + 3, at + 1]).CopyTo(currentMesh.Triangles.AsSpan(quad * 6));
            quad++;
        }
        // Indices left from an earlier, longer drawing would still show their quads; zeros make
        // triangles without area.
        currentMesh.Triangles.AsSpan(quad * 6).Clear();
        currentMesh.Changed();
    }

    class markSection
    {
        public Vector3 position, normal, positionLeft, positionRight;
        public float intensity;
        /// <summary>
        /// The number, not the slot, of the section before it in the same mark, or -1 where the
        /// mark begins.
        /// </summary>
        public int lastIndex;
    }
}

/*
 * Finds its way through the bytes of a TrueType file by offsets and answers in the file's units.
 * The constructor notes where the tables lie, chooses a character table and collects the kerning
 * pairs into a dictionary; shapes, widths and outlines are read from the bytes when asked for. A
 * caller turns a character into a shape number with ShapeOf and passes that number to the other
 * methods. Outlines are either contours of points or parts that lead back to Outline with a matrix
 * of their own.
 */
using System.Buffers.Binary;

namespace Engine;

/// <summary>Reads a TrueType file: which shape stands for a character, how it looks, how wide it is, how close two may stand.</summary>
/// <remarks>Lengths are in the file's own units, <see cref="UnitsPerEm"/> to the size of the type. A damaged file throws.</remarks>
sealed class TrueTypeFile
{
    readonly byte[] data;
    /// <summary>
    /// From a table's four-letter name to its offset from the start of the data.
    /// </summary>
    readonly Dictionary<string, int> tables = [];
    /// <summary>
    /// The key holds the left shape in the upper 16 bits and the right one in the lower.
    /// </summary>
    readonly Dictionary<int, int> kerning = [];
    readonly int characters, characterFormat, shapes, places, advances, advanceCount, glyphCount;
    readonly bool longPlaces;

    public int UnitsPerEm { get; }

    /// <summary>From the line up to the top of an H.</summary>
    public int CapitalHeight { get; }

    public TrueTypeFile(byte[] data)
    {
        this.data = data;
        // The directory starts at byte 12 with 16 bytes per table, the offset being 8 bytes into
        // each. A table that is looked up by name below and isn't there throws; only GPOS may be
        // missing.
        for (int i = 0, count = U16(4); i < count; i++)
            tables[System.Text.Encoding.ASCII.GetString(data, 12 + i * 16, 4)] = I32(12 + i * 16 + 8);

        UnitsPerEm = U16(tables["head"] + 18);
        longPlaces = U16(tables["head"] + 50) != 0;
        glyphCount = U16(tables["maxp"] + 4);
        advanceCount = U16(tables["hhea"] + 34);
        shapes = tables["glyf"];
        places = tables["loca"];
        advances = tables["hmtx"];
        (characters, characterFormat) = FindCharacters();
        // Needs the character table and the places of the shapes, so it comes after them. Without
        // a usable H it takes seven tenths: 1433 of 2048 units.
        CapitalHeight = TopOf(ShapeOf('H')) is > 0 and var top ? top : UnitsPerEm * 7 / 10;
        if (tables.TryGetValue("GPOS", out int positions)) ReadKerning(positions);
    }

    /// <summary>0 for a character that the font lacks.</summary>
    public int ShapeOf(int character)
    {
        if (characterFormat == 12)
        {
            // Groups are sorted, so the first one that ends at or after the character decides. In
            // a group from 65 to 90 whose first shape is 36, character 67 has shape 38.
            for (int i = 0, count = I32(characters + 12); i < count; i++)
            {
                int group = characters + 16 + i * 12;
                if (character <= I32(group + 4)) return character < I32(group) ? 0 : I32(group + 8) + character - I32(group);
            }
            return 0;
        }
        if (characterFormat != 4 || character > 0xffff) return 0;

        // The file stores twice the number of segments, which is the length of each array in
        // bytes; hence the steps of 2. The 2 added after the ends skips an unused number.
        int segments = U16(characters + 6);
        int ends = characters + 14, starts = ends + segments + 2, shifts = starts + segments, offsets = shifts + segments;
        for (int i = 0; i < segments; i += 2)
        {
            if (character > U16(ends + i)) continue;

            int start = U16(starts + i), offset = U16(offsets + i);
            if (character < start) return 0;
            // The sum wraps at 65536, which lets a shift go downwards: 65 + 65507 gives 36.
            if (offset == 0) return character + U16(shifts + i) & 0xffff;

            // The offset counts from the place where it is stored itself, not from the start of
            // the table.
            int shape = U16(offsets + i + offset + (character - start) * 2);
            return shape == 0 ? 0 : shape + U16(shifts + i) & 0xffff;
        }
        return 0;
    }

    /// <summary>
    /// Shapes past the last stored width share it, as in fonts whose letters are all equally wide.
    /// </summary>
    public int AdvanceOf(int shape) => U16(advances + Math.Min(shape, advanceCount - 1) * 4);

    /// <summary>What is added between two neighbours; mostly below 0.</summary>
    public int KerningOf(int left, int right) => kerning.GetValueOrDefault(left << 16 | right);

    /// <summary>Adds the outlines of a shape, as corners that lie on the line or pull it.</summary>
    public void Outline(int shape, List<OutlinePoint> points) => Outline(shape, points, Matrix3x2.Identity, 0);

    void Outline(int shape, List<OutlinePoint> points, Matrix3x2 change, int depth)
    {
        // The depth limit ends parts that contain themselves.
        if (shape < 0 || shape >= glyphCount || depth > 5) return;

        // A shape ends where the next begins; equal places mean no outline, as for a blank.
        int at = shapes + PlaceOf(shape), end = shapes + PlaceOf(shape + 1);
        if (at >= end) return;

        int contours = I16(at);
        if (contours < 0) Parts(at + 10, points, change, depth);
        else Contours(at + 10, contours, points, change);
    }

    void Contours(int at, int contours, List<OutlinePoint> points, Matrix3x2 change)
    {
        // The last contour's end is the number of the last point, so one more is the count.
        int first = points.Count, ends = at, count = contours == 0 ? 0 : U16(at + contours * 2 - 2) + 1;
        at += contours * 2;
        // Skips the hinting instructions, whose length stands before them.
        at += 2 + U16(at);

        for (int i = 0; i < count;)
        {
            int flags = data[at++];
            // One flag byte can serve several points: a repeat count of 3 adds four.
            for (int repeats = (flags & 8) != 0 ? data[at++] : 0; repeats >= 0 && i < count; repeats--, i++)
                points.Add(new() { Flags = (byte)flags, OnLine = (flags & 1) != 0 });
        }
        // All x values come before all y values, so the y pass has to start where this one
        // stopped.
        at = Coordinates(points, first, at, 2, 16, static (ref p, value) => p.Place.X = value);
        Coordinates(points, first, at, 4, 32, static (ref p, value) => p.Place.Y = value);

        var all = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(points)[first..];
        foreach (ref var point in all) point.Place = Vector2.Transform(point.Place, change);
        for (int i = 0; i < contours; i++) all[U16(ends + i * 2)].EndsContour = true;
    }

    delegate void SetCoordinate(ref OutlinePoint point, int value);

    int Coordinates(List<OutlinePoint> points, int first, int at, int isByte, int isSame, SetCoordinate set)
    {
        int value = 0;
        foreach (ref var point in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(points)[first..])
        {
            // Values are differences from the point before. In the one-byte form the second flag
            // is the sign; otherwise it means no change and no bytes, and without it a signed
            // 16-bit number follows.
            if ((point.Flags & isByte) != 0) value += (point.Flags & isSame) != 0 ? data[at++] : -data[at++];
            else if ((point.Flags & isSame) == 0)
            {
                value += I16(at);
                at += 2;
            }
            set(ref point, value);
        }
        return at;
    }

    // a letter with an accent is made of others
    void Parts(int at, List<OutlinePoint> points, Matrix3x2 change, int depth)
    {
        int flags;
        do
        {
            flags = U16(at);
            int part = U16(at + 2);
            at += 4;
            bool words = (flags & 1) != 0;
            Vector2 shift = words ? new(I16(at), I16(at + 2)) : new((sbyte)data[at], (sbyte)data[at + 1]);
            at += words ? 4 : 2;
            // otherwise the two numbers name points to be joined, which no font of today does
            if ((flags & 2) == 0) shift = default;

            var own = Matrix3x2.Identity;
            if ((flags & 8) != 0) own.M11 = own.M22 = Fraction(at);
            else if ((flags & 0x40) != 0) (own.M11, own.M22) = (Fraction(at), Fraction(at + 2));
            else if ((flags & 0x80) != 0) own = new(Fraction(at), Fraction(at + 2), Fraction(at + 4), Fraction(at + 6), 0, 0);
            // Steps over as many bytes as the scale took, or the next part would be read from the
            // wrong place.
            at += (flags & 8) != 0 ? 2 : (flags & 0x40) != 0 ? 4 : (flags & 0x80) != 0 ? 8 : 0;
            own.Translation = shift;
            // The part's own matrix works first, then that of the shape around it.
            Outline(part, points, own * change, depth + 1);
        }
        while ((flags & 0x20) != 0);
    }

    /// <summary>
    /// An empty shape has no header; reading on would give the top of its neighbour.
    /// </summary>
    int TopOf(int shape) => shape == 0 || PlaceOf(shape) == PlaceOf(shape + 1) ? 0 : I16(shapes + PlaceOf(shape) + 8);

    /// <summary>
    /// Short places are stored halved.
    /// </summary>
    int PlaceOf(int shape) => longPlaces ? I32(places + shape * 4) : U16(places + shape * 2) * 2;

    (int At, int Format) FindCharacters()
    {
        int table = tables["cmap"];
        (int At, int Format) found = default;
        for (int i = 0, count = U16(table + 2); i < count; i++)
        {
            int at = table + I32(table + 8 + i * 8), format = U16(at);
            // Format 12 wins over 4, since it also reaches characters above 65535; of two alike
            // the first stays.
            if (format is 4 or 12 && format > found.Format) found = (at, format);
        }
        return found;
    }

    void ReadKerning(int table)
    {
        int lookups = table + U16(table + 8);
        for (int i = 0, count = U16(lookups); i < count; i++)
        {
            int lookup = lookups + U16(lookups + 2 + i * 2);
            for (int j = 0, parts = U16(lookup + 4); j < parts; j++)
            {
                int kind = U16(lookup), part = lookup + U16(lookup + 6 + j * 2);
                // Kind 9 only points to a table of another kind, with a 32-bit offset for large
                // files.
                if (kind == 9) (kind, part) = (U16(part + 2), part + I32(part + 4));
                // pairs of which only the first one's width changes
                if (kind == 2 && U16(part + 4) == 4 && U16(part + 6) == 0) ReadPairs(part);
            }
        }
    }

    void ReadPairs(int part)
    {
        var firsts = Covered(part + U16(part + 2));
        if (U16(part) == 1)
        {
            // The sets of pairs follow the order of the covered shapes, so the index in that list
            // finds the set.
            for (int i = 0; i < firsts.Count; i++)
            {
                int set = part + U16(part + 10 + i * 2);
                for (int j = 0, count = U16(set); j < count; j++) Kern(firsts[i], U16(set + 2 + j * 4), I16(set + 4 + j * 4));
            }
            return;
        }

        int secondClasses = U16(part + 14);
        var classOfFirst = Classes(part + U16(part + 8));
        var seconds = Classes(part + U16(part + 10));
        foreach (int first in firsts)
        {
            // The values form a grid, a row for each first class. With 5 second classes, class 2
            // starts 20 bytes into it. Shapes that no class names belong to class 0.
            int row = part + 16 + classOfFirst.GetValueOrDefault(first) * secondClasses * 2;
            foreach (var (second, its) in seconds) Kern(first, second, I16(row + its * 2));
        }
    }

    // the first table that speaks of a pair holds
    void Kern(int left, int right, int by)
    {
        if (by != 0 && left <= LastKerned && right <= LastKerned) kerning.TryAdd(left << 16 | right, by);
    }

    /// <summary>Fonts put the letters of the West first; pairs beyond them are rare and many.</summary>
    const int LastKerned = 600;

    List<int> Covered(int at)
    {
        List<int> found = [];
        // Either single shapes, or ranges of 6 bytes with a first and a last shape.
        bool single = U16(at) == 1;
        for (int i = 0, count = U16(at + 2); i < count; i++)
        {
            if (single) found.Add(U16(at + 4 + i * 2));
            else
                for (int shape = U16(at + 4 + i * 6), last = U16(at + 6 + i * 6); shape <= last; shape++) found.Add(shape);
        }
        return found;
    }

    Dictionary<int, int> Classes(int at)
    {
        Dictionary<int, int> found = [];
        // Either one class number per shape, counted on from a first shape, or ranges that share a
        // class.
        if (U16(at) == 1)
        {
            for (int i = 0, first = U16(at + 2), count = U16(at + 4); i < count; i++) found[first + i] = U16(at + 6 + i * 2);
            return found;
        }
        for (int i = 0, count = U16(at + 2); i < count; i++)
            for (int shape = U16(at + 4 + i * 6), last = U16(at + 6 + i * 6); shape <= last; shape++) found[shape] = U16(at + 8 + i * 6);
        return found;
    }

    /// <summary>
    /// The file's numbers are big-endian on every machine. Reading past the end throws, which is
    /// how a cut-off file shows.
    /// </summary>
    int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));
    int I16(int at) => BinaryPrimitives.ReadInt16BigEndian(data.AsSpan(at));
    int I32(int at) => BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(at));
    /// <summary>
    /// A fixed-point number with 14 bits after the point: 8192 is .5.
    /// </summary>
    float Fraction(int at) => I16(at) / 16384f;
}

struct OutlinePoint
{
    public Vector2 Place;
    /// <summary>
    /// The file's flags, kept because both coordinate passes need them again.
    /// </summary>
    public byte Flags;
    /// <summary>
    /// A point off the line pulls a curve; EndsContour marks where a contour closes back to its
    /// first point.
    /// </summary>
    public bool OnLine, EndsContour;
}

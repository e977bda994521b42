using System.Text;

namespace HollowHunt;

/// <summary>Words of thin strokes, as a pen or a brush leaves them: on labels, posters and lists that are read from close by.</summary>
public static class Lettering
{
    /// <summary>The strokes of each letter; every point is a number for how far right it lies and one for how high, and letters stand at 2.</summary>
    static readonly Dictionary<char, string> strokes = new()
    {
        ['a'] = "35 15 03 12 23 35 32 42", ['b'] = "08 02 22 34 25 04", ['c'] = "34 25 04 03 12 22 33", ['d'] = "35 15 03 12 23 38 32 42",
        ['e'] = "04 34 25 15 03 12 22 33", ['f'] = "38 27 11,05 35", ['g'] = "35 15 03 12 23 35 31 20 01", ['h'] = "08 02 04 25 34 32 42",
        ['i'] = "05 02 12,07 08", ['j'] = "15 11 00,17 18", ['k'] = "08 02,25 03 32", ['l'] = "08 03 12 22", ['m'] = "05 02 04 15 24 22 24 35 44 42 52",
        ['n'] = "05 02 04 25 34 32 42", ['o'] = "15 03 12 22 34 25 15", ['p'] = "05 00,04 25 34 22 03", ['q'] = "35 15 03 12 23 35 30 41",
        ['r'] = "05 02 04 15 25", ['s'] = "35 15 04 33 22 02", ['t'] = "17 13 22 32,05 35", ['u'] = "05 03 12 23 35 32 42", ['v'] = "05 12 35",
        ['w'] = "05 12 24 32 45", ['x'] = "05 32,35 02", ['y'] = "05 03 13 25,35 20 00", ['z'] = "05 35 02 32",
        ['A'] = "02 28 42,14 34", ['B'] = "02 08 28 36 25 05,25 44 32 02", ['C'] = "47 28 06 04 12 32 43", ['D'] = "02 08 28 46 44 22 02",
        ['E'] = "48 08 02 42,05 35", ['F'] = "48 08 02,05 35", ['G'] = "47 28 06 04 12 32 44 24", ['H'] = "08 02,48 42,05 45", ['I'] = "08 02",
        ['J'] = "38 33 12 03", ['K'] = "08 02,48 05 42", ['L'] = "08 02 42", ['M'] = "02 08 25 48 42", ['N'] = "02 08 42 48", ['O'] = "28 06 04 22 44 46 28",
        ['P'] = "02 08 38 46 35 05", ['Q'] = "28 06 04 22 44 46 28,24 42", ['R'] = "02 08 38 46 35 05,25 42", ['S'] = "47 28 07 16 35 43 22 03",
        ['T'] = "08 48,28 22", ['U'] = "08 03 12 32 43 48", ['V'] = "08 22 48", ['W'] = "08 12 26 32 48", ['X'] = "08 42,48 02", ['Y'] = "08 25 48,25 22",
        ['Z'] = "08 48 02 42", ['0'] = "28 06 04 22 44 46 28", ['1'] = "06 18 12", ['2'] = "07 28 36 02 42", ['3'] = "08 38 25 44 22 03", ['4'] = "32 38 04 44",
        ['5'] = "38 08 05 35 43 22 03", ['6'] = "38 15 03 22 43 35 04", ['7'] = "08 38 12", ['8'] = "25 07 28 37 25 03 22 43 25", ['9'] = "46 25 07 28 47 32",
        ['.'] = "02 03", [','] = "03 01", ['-'] = "05 25", ['\''] = "08 06", ['?'] = "07 28 37 14,12 13", ['!'] = "08 04,02 03", ['&'] = "42 07 18 27 03 12 44",
        [':'] = "02 03,05 06", ['('] = "18 06 04 12", [')'] = "08 16 14 02", ['/'] = "02 38", ['¿'] = "33 12 03 26,28 27", ['¡'] = "02 06,08 07",
        ['°'] = "17 08 17 28 17", ['º'] = "17 06 15 26 17", ['ß'] = "02 07 18 28 37 25 34 33 22 12", ['œ'] = "15 03 12 22 34 25 15,34 64 55 45 33 42 52 63",
        ['Œ'] = "28 06 04 22 42,78 48 42 72,45 65", ['ı'] = "05 02 12",
    };

    /// <summary>Over or under the letter before them, drawn as for a small one.</summary>
    static readonly Dictionary<char, string> marks = new()
    {
        ['\u0300'] = "07 26", ['\u0301'] = "06 27", ['\u0302'] = "06 17,17 26", ['\u0303'] = "06 17 26 37", ['\u0308'] = "06 07,26 27",
        [Cedilla] = "12 11 20 00",
    };

    const char Cedilla = '\u0327';

    /// <summary>Written around the spot in the player's language, for whoever looks at it from ahead.</summary>
    /// <param name="high">Metres from the foot of a capital to its head.</param>
    /// <param name="width">It gets no wider than that.</param>
    /// <param name="slant">0 for print; a quick hand leans by a third.</param>
    /// <param name="steps">Pieces of which a bend is made.</param>
    /// <param name="line">Of a text of several lines the one that stands here.</param>
    public static Site Written(this Site at, Material ink, string text, float high, float width, float thick = .12f, float slant = .3f, int steps = 3,
        int line = 0) =>
        at.Write(ink, text, mesh => Draw(mesh, Translation.Of(text).Split("<br>").ElementAtOrDefault(line) ?? "", at, high, width, thick, slant, steps));

    static void Draw(MeshBuilder mesh, string text, Site at, float high, float width, float thick, float slant, int steps)
    {
        const float between = 1.3f, least = .72f;
        text = Apart(text);
        float wide = 0;
        foreach (char letter in text) wide += Step(letter);
        // what is too long is squeezed a little, and then gets smaller
        float share = MathF.Min(1, width * 6 / (wide * high)), narrow = MathF.Max(share, least), unit = high / 6 * share / narrow;
        mesh.Begin(new(unit * 2.4f));
        float left = -wide / 2, lifted = 0;
        for (int i = 0; i < text.Length; i++)
        {
            char letter = text[i];
            if (marks.TryGetValue(letter, out string mark))
            {
                char below = text[i - 1];
                float last = left - Step(below) + (Wide(below) - Right(mark)) / 2;
                Stroke(mark, last, lifted + (letter != Cedilla && char.IsUpper(below) ? 2.8f : 0));
                continue;
            }
            // no two letters of a hand stand alike
            lifted = slant == 0 ? 0 : at.Luck(-.25f, .25f, i);
            if (strokes.TryGetValue(letter, out string all)) Stroke(all, left, lifted);
            left += Step(letter);
        }
        mesh.Begin();

        void Stroke(string all, float from, float up)
        {
            foreach (string stroke in all.Split(','))
            {
                var points = stroke.Split(' ').Select(p => new Vector2(p[0] - '0', p[1] - '5' + up)).ToArray();
                foreach (var (a, b, c, d) in Drawn([.. Bent(points, steps).Select(p => new Vector2((from + p.X + p.Y * slant) * narrow, p.Y) * unit)],
                    unit * thick * 3)) mesh.Quad(a, b, c, d);
            }
        }

        static float Step(char letter) => marks.ContainsKey(letter) ? 0 : Wide(letter) + between;
    }

    /// <summary>Each mark behind its letter; an i loses its dot under one.</summary>
    static string Apart(string text)
    {
        var apart = new StringBuilder(text.Normalize(NormalizationForm.FormD));
        for (int i = 1; i < apart.Length; i++)
            if (apart[i - 1] == 'i' && marks.ContainsKey(apart[i])) apart[i - 1] = 'ı';
        return apart.ToString();
    }

    /// <summary>What can't be written: no stroke is known for it.</summary>
    public static string Lacking(string text) =>
        string.Concat(Apart(text).Where(static letter => letter != ' ' && !strokes.ContainsKey(letter) && !marks.ContainsKey(letter)));

    static float Wide(char letter) => strokes.TryGetValue(letter, out string all) ? Right(all) : 2.4f;

    static float Right(string all) => all.Split(',', ' ').Max(p => p[0] - '0');

    /// <summary>Through all points; where a stroke turns sharply it has a corner.</summary>
    static IEnumerable<Vector2> Bent(Vector2[] points, int steps)
    {
        yield return points[0];
        for (int i = 0; i < points.Length - 1; i++)
        {
            Vector2 from = points[i], to = points[i + 1], leaves = Way(i), arrives = Way(i + 1);
            int parts = leaves == default && arrives == default ? 1 : steps;
            for (int k = 1; k <= parts; k++)
            {
                float t = k / (float)parts, s = 1 - t;
                yield return from * (s * s * (1 + 2 * t)) + to * (t * t * (3 - 2 * t)) + leaves * (s * s * t) - arrives * (t * t * s);
            }
        }

        Vector2 Way(int at)
        {
            if (at == 0 || at == points.Length - 1) return default;

            Vector2 before = points[at] - points[at - 1], after = points[at + 1] - points[at];
            return Vector2.Dot(before, after) < -.2f * before.Length() * after.Length() ? default : (before + after) / 2;
        }
    }

    /// <summary>Strokes that go down are broader than those that go up.</summary>
    static IEnumerable<(Vector3, Vector3, Vector3, Vector3)> Drawn(Vector2[] points, float half)
    {
        for (int i = 0; i < points.Length - 1; i++)
        {
            Vector2 from = points[i], to = points[i + 1];
            if (from == to) continue;

            var way = Vector2.Normalize(to - from);
            float broad = half * (way.Y < -.3f ? 1.25f : .8f);
            Vector2 aside = new Vector2(-way.Y, way.X) * broad, beyond = way * broad * .5f;
            yield return (Flat(from - aside - beyond), Flat(from + aside - beyond), Flat(to + aside + beyond), Flat(to - aside + beyond));
        }

        // whoever reads has X to his left
        static Vector3 Flat(Vector2 p) => new(-p.X, p.Y, 0);
    }
}

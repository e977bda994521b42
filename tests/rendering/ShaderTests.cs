/*
 * Writes out the shader texts that the game can make and has glslangValidator check them. Told
 * lists the sets of defines for each file, by trying all combinations or, for the world's shader,
 * by asking Seen what materials need. GpuProgram turns file and defines into a text, and
 * Complaints runs the compiler over many texts at once and sorts its messages by text. The
 * compiler has to be installed where the tests run.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using HollowHunt.Desktop;
using Needs = HollowHunt.Desktop.Paint.Features;

namespace HollowHunt.Tests;

/// <summary>Has the reference compiler read what players' drivers read: the driver here lets pass what others refuse, and with them no game begins.</summary>
public class ShaderTests
{
    [Theory, InlineData(true), InlineData(false)]
    public void A_strict_driver_takes_every_text_that_the_game_can_make(bool forCard)
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Dictionary<string, string> texts = [];
            foreach (string file in typeof(GpuProgram).Assembly.GetManifestResourceNames().Where(name => Path.GetExtension(name) is ".vert" or ".frag"))
                foreach (string[] defines in Told(file, forCard))
                {
                    // The count makes the name unique, and the file's own ending stays last
                    // because the compiler tells from it whether it reads a vertex or a fragment
                    // shader.
                    string path = Path.Combine(folder.FullName, texts.Count + file), text = GpuProgram.TextOf(file, forCard, defines);
                    // the compiler has what a processor's shaders ask for beyond their version only as a part of this one
                    File.WriteAllText(path, forCard ? text : text.Replace("#version 330", "#version 400"));
                    texts[path] = $"{file} ({string.Join(' ', defines)})";
                }
            // At most four compilers run side by side: 100 texts make chunks of 26, 26, 26 and 22.
            string[] complaints = [.. texts.Keys.Chunk(texts.Count / 4 + 1).AsParallel().SelectMany(some => Complaints(some, texts))];
            Assert.True(complaints.Length == 0, $"{complaints.Length} complaints:\n{string.Join('\n', complaints.Take(20))}");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    static List<string> Complaints(string[] paths, Dictionary<string, string> texts)
    {
        using var compiler = Process.Start(new ProcessStartInfo("glslangValidator", paths) { RedirectStandardOutput = true });
        List<string> complaints = [];
        string text = "";
        int read = 0;
        // The compiler prints the path of a text before its messages, so a line that is a known
        // path sets what the following complaints belong to. Reading to the end before waiting
        // keeps it from getting stuck on a full pipe.
        while (compiler.StandardOutput.ReadLine() is { } line)
            if (texts.TryGetValue(line, out string next)) (text, read) = (next, read + 1);
            else if (line.StartsWith("ERROR: 0:") || line.StartsWith("WARNING")) complaints.Add($"{text}: {line}");
        compiler.WaitForExit();
        // A compiler that broke off leaves texts unnamed; without this, texts it did not reach
        // would pass as faultless.
        if (read < paths.Length) complaints.Add($"the compiler ended with {compiler.ExitCode} after {read} of {paths.Length} texts");
        return complaints;
    }

    /// <summary>All that a file may be told, of what it asks for.</summary>
    static IEnumerable<string[]> Told(string file, bool forCard)
    {
        if (file == "surfaces.frag") return Enum.GetValues<SurfaceKind>().Select(kind => HollowHunt.Desktop.Surfaces.Defines((int)kind));

        string text = GpuProgram.Read(file);
        // Collects the names in the file's conditions. CARD is left out since forCard decides it,
        // and so are the compiler's own GL_ names and those that the text defines itself.
        string[] asked = [.. Regex.Matches(text, "^#(if|elif).*", RegexOptions.Multiline).SelectMany(line => Regex.Matches(line.Value, "[A-Z_]{2,}"))
            .Select(name => name.Value).Where(name => name != "CARD" && !name.StartsWith("GL_") && !text.Contains($"#define {name}")).Distinct()];
        // Each number is a set of names, one bit for each: three names give eight sets, and 5
        // stands for the first and the third.
        if (file != "world.frag") return Enumerable.Range(0, 1 << asked.Length).Select(some => asked.Where((_, i) => (some >> i & 1) != 0).ToArray());

        // that many would take for ever, and most contradict each other
        string[][] told = [.. Seen(forCard).Select(needs => string.Join(' ', needs.ToString().ToUpperInvariant().Split(", ").Intersect(asked))).Distinct()
            .Select(some => some.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        // Seen gives these three only when it is not for the card, so there they cannot turn up.
        string[] forProcessor = ["SKETCHED", "AFAR", "CLEAR"];
        // Guards the short cut: a feature that the shader asks for but that no material brings
        // would otherwise go untested without notice.
        Assert.Equal(Enum.GetNames<Needs>().Select(name => name.ToUpperInvariant()).Intersect(asked).Except(forCard ? forProcessor : []).Order(),
            told.SelectMany(some => some).Distinct().Order());
        return told;
    }

    /// <summary>All ways in which any material can be seen: near and far, moved, on bodies, and in meshes that tell less of it.</summary>
    static IEnumerable<Needs> Seen(bool forCard)
    {
        // Many materials need the same features; the set keeps one of each.
        HashSet<Needs> materials = [];
        foreach (var shader in typeof(Shader).GetFields().Where(field => field.IsStatic).Select(field => (Shader)field.GetValue(null)))
            foreach (var surface in Enum.GetValues<SurfaceKind>())
                for (int ways = 0; ways < 16; ways++)
                {
                    // The bits of ways switch metal, shine, texture and amount: 13 is 8 + 4 + 1,
                    // so metal, a texture and an amount of .5, but no shine.
                    Material material = new(shader) { Surface = surface, Metal = ways & 1, Shine = ways >> 1 & 1, Texture = (ways & 4) != 0 ? new() : null };
                    material.SetFloat("_Amount", (ways & 8) / 16f);
                    var needs = Paint.Of(material).Needs & ~Paint.Lines;
                    materials.Add(needs & ~Needs.Gleaming);
                    // A gleaming material is listed twice, plain and with mirrors, in place of
                    // Gleaming itself.
                    if ((needs & Needs.Gleaming) != 0) materials.Add(needs & ~Needs.Gleaming | Needs.Mirrors);
                }
        foreach (var material in materials)
        {
            var all = material | Needs.Tinted;
            // What a mesh may fail to supply, of the features this material has.
            var may = all & (Needs.Tinted | Needs.Grained | Needs.Standing | Needs.Wooden);
            bool fromAfar = !forCard && (all & (Needs.Lit | Paint.Fine)) == Needs.Lit;
            // Goes through all subsets of may by counting down and masking: from 101 come 101,
            // 100, 001 and 000. The end is tested inside the loop because the empty set, where
            // nothing is lacking, has to be given as well.
            for (var lacks = may; ; lacks = lacks - 1 & may)
            {
                yield return all & ~lacks;
                yield return all & ~lacks | Needs.Moved;
                if (fromAfar) yield return all & ~lacks | Needs.Afar;
                if (fromAfar) yield return all & ~lacks | Needs.Afar | Needs.Clear;
                if (lacks == 0) break;
            }
            if ((all & Needs.Skin) != 0) yield return all | Needs.Moved | Needs.Wounded;
            // What follows is for the body's paint alone, and only where it is not for the card.
            if (forCard || material != Paint.Body) continue;

            yield return all | Needs.Sketched;
            yield return all | Needs.Sketched | Needs.Wounded;
        }
    }
}

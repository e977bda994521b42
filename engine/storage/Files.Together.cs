using System.Security.Cryptography;
using System.Text;

namespace Engine;

public static partial class Files
{
    const string PlanName = ".unfinished-writes";
    const int ChecksumLength = 16;

    /// <summary>What shall stand in which file of the folder, while that is still being gathered.</summary>
    [ThreadStatic] static Dictionary<string, byte[]> gathered;
    [ThreadStatic] static string gatheredFolder;
    [ThreadStatic] static bool gatheringFailed;

    /// <summary>
    /// Changes several files of one folder as if they were one: a program that is killed meanwhile finds all of them
    /// as they were, or all as they were to be. False when they couldn't be written; nothing has changed then.
    /// </summary>
    /// <remarks>All new content goes into one file first. Whoever next touches the folder puts it in its places, if that wasn't finished.</remarks>
    public static bool WriteTogether(string folder, Action write)
    {
        if (gathered is not null)
        {
            write();
            return true;
        }

        // before anything else: it may be no folder at all
        gatheredFolder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        var files = gathered = [];
        gatheringFailed = false;
        try
        {
            write();
        }
        finally
        {
            gathered = null;
        }
        return !gatheringFailed && Change(gatheredFolder, files);
    }

    static bool Gathers(string path) => gathered is not null && Path.GetDirectoryName(Path.GetFullPath(path)) == gatheredFolder;

    static string FolderOf(string path) => Path.GetDirectoryName(path) ?? "";
    static string PlanIn(string folder) => Path.Combine(folder, PlanName);
    static bool HasPlan(string folder) => File.Exists(PlanIn(folder));

    /// <summary>
    /// Changes all of them or none. As long as there is a plan it will be carried out once more, over whatever is newer by then:
    /// so a new one has to take its place, with what is left of it.
    /// </summary>
    static bool Change(string folder, Dictionary<string, byte[]> files)
    {
        patience = Patience;
        foreach (var (name, content) in Finish(folder)) files.TryAdd(name, content);
        if (!MayReplace(PlanIn(folder))) return false;

        // every file that is written waits for the disk
        foreach (var (name, content) in files)
            if (Holds(Path.Combine(folder, name), content)) files.Remove(name);
        if (!HasPlan(folder) && files.Count < 2) return files.All(only => Put(Path.Combine(folder, only.Key), only.Value));
        if (!Put(PlanIn(folder), Pack(files))) return false;

        PutInPlace(folder, files);
        return true;
    }

    /// <summary>Ends what was begun in this folder.</summary>
    /// <returns>What shall stand in those files that can't be written now.</returns>
    static Dictionary<string, byte[]> Finish(string folder)
    {
        if (!HasPlan(folder) || !MayChange(PlanIn(folder)) || Load(PlanIn(folder), Unpack) is not { } files) return [];

        PutInPlace(folder, files);
        return files;
    }

    /// <summary>Leaves over what can't be written now.</summary>
    static void PutInPlace(string folder, Dictionary<string, byte[]> files)
    {
        int all = files.Count;
        foreach (var (name, content) in files)
        {
            string path = Path.Combine(folder, name);
            if (Holds(path, content) || Put(path, content)) files.Remove(name);
        }
        if (files.Count == 0) Delete(PlanIn(folder));
        else if (files.Count < all) Put(PlanIn(folder), Pack(files));
    }

    static bool Holds(string path, byte[] content)
    {
        try
        {
            return new FileInfo(path) is { Exists: true } file && file.Length == content.Length && File.ReadAllBytes(path).AsSpan().SequenceEqual(content);
        }
        catch (Exception e) when (IsFromDisk(e))
        {
            return false;
        }
    }

    static byte[] Pack(Dictionary<string, byte[]> files)
    {
        MemoryStream plan = new();
        using BinaryWriter to = new(plan, Encoding.UTF8);
        to.Write(files.Count);
        foreach (var (name, content) in files)
        {
            to.Write(name);
            to.Write(content.Length);
            to.Write(content);
        }
        to.Write(Checksum(plan.ToArray()));
        return plan.ToArray();
    }

    static Dictionary<string, byte[]> Unpack(byte[] plan)
    {
        MemoryStream stream = new(plan);
        using BinaryReader from = new(stream, Encoding.UTF8);
        Dictionary<string, byte[]> files = [];
        for (int left = from.ReadInt32(); left > 0; left--)
        {
            string name = from.ReadString();
            if (name != Path.GetFileName(name) || name is "" or "." or ".." || name.Any(char.IsControl))
                throw new InvalidDataException($"{name} is no name of a file");

            int length = from.ReadInt32();
            if (length < 0 || length > stream.Length - stream.Position) throw new EndOfStreamException();
            files[name] = from.ReadBytes(length);
        }

        // older games wrote none
        int end = (int)stream.Position;
        if (end < plan.Length && !plan.AsSpan(end).SequenceEqual(Checksum(plan.AsSpan(0, end)))) throw new InvalidDataException("it is not as it was written");
        return files;
    }

    static byte[] Checksum(ReadOnlySpan<byte> plan) => SHA256.HashData(plan)[..ChecksumLength];
}

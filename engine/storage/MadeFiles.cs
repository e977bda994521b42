using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Engine;

/// <summary>Keeps what takes long to make in a folder of the user's cache, under names that tell what it was made from.</summary>
/// <param name="maker">A hash of the code that makes it: another maker gives another name.</param>
sealed class MadeFiles(string folder, string maker)
{
    bool isTidy;

    /// <summary>Where the game's own build has put what it made. It is looked into first, and nothing is ever written there.</summary>
    internal static string Delivered { get; set; } = Path.Combine(AppContext.BaseDirectory, "cache");

    string Folder => Path.Combine(UserFolders.Cache, folder);

    public string PathFor(ReadOnlySpan<byte> settings, ReadOnlySpan<byte> content)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(MemoryMarshal.AsBytes(maker.AsSpan()));
        hash.AppendData(settings);
        hash.AppendData(content);
        return Path.Combine(Folder, Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 12)));
    }

    /// <summary>Null when it isn't there or the file is damaged.</summary>
    public T Load<T>(string path, Func<Unpacking, T> unpack) where T : class
    {
        FileInfo delivered = new(DeliveredAs(path));
        if (delivered.Exists && Read(delivered.FullName, 0, (int)delivered.Length) is { } came) return unpack(came);

        var made = Files.Read(path, bytes => unpack(new(bytes)));
        if (made != null) Renew(path);
        return made;
    }

    /// <summary>Only what was packed together at one place of the file.</summary>
    public Unpacking Load(string path, long at, int size) => Read(DeliveredAs(path), at, size) ?? Read(path, at, size);

    string DeliveredAs(string path) => Path.Combine(Delivered, folder, Path.GetFileName(path));

    static Unpacking Read(string path, long at, int size)
    {
        if (!File.Exists(path)) return null;
        try
        {
            using var file = File.OpenHandle(path);
            byte[] bytes = GC.AllocateUninitializedArray<byte>(size);
            for (int read = 0, more; read < size; read += more)
                if ((more = RandomAccess.Read(file, bytes.AsSpan(read), at + read)) == 0) throw new InvalidDataException("it ends too early");
            if (at == 0) Renew(path);
            return new(bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"Could not read {path}, so it is made anew: {e.Message}");
            return null;
        }
    }

    static void Renew(string path)
    {
        try
        {
            if (File.GetLastWriteTimeUtc(path) < DateTime.UtcNow.AddDays(-7)) File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // it belongs to another user, who looks after it
        }
    }

    public void Save(string path, Packing made)
    {
        Files.WriteQuickly(path, made.ToArray());
        // thousands of files lie there, and hundreds may be added at once
        if (!Interlocked.Exchange(ref isTidy, true)) DropOld();
    }

    /// <summary>What nobody has asked for in two months was made by an older game.</summary>
    void DropOld()
    {
        try
        {
            foreach (var file in new DirectoryInfo(Folder).GetFiles())
                if (file.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-60)) file.Delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not tidy {Folder}: {e.Message}");
        }
    }
}

/// <summary>Puts lists of plain values one after the other, and ends them with a checksum; or several parts, each with its own.</summary>
sealed class Packing
{
    readonly MemoryStream stream = new();
    int begun;

    public void Add<T>(ReadOnlySpan<T> values) where T : unmanaged => stream.Write(MemoryMarshal.AsBytes(values));

    /// <summary>Bytes that a part takes with its checksum.</summary>
    public static int SizeOf(int content) => content + sizeof(uint);

    /// <summary>Ends a part, which can be read without the others.</summary>
    /// <param name="size">Its bytes, if more than there are in it.</param>
    public void End(int size = 0)
    {
        if (size > 0)
        {
            if (stream.Length > begun + size - sizeof(uint)) throw new InvalidOperationException($"{stream.Length - begun} bytes don't fit into {size}");
            stream.SetLength(begun + size - sizeof(uint));
            stream.Position = stream.Length;
        }
        Add<uint>([Checksum(stream.GetBuffer().AsSpan(begun, (int)stream.Length - begun))]);
        begun = (int)stream.Length;
    }

    public byte[] ToArray()
    {
        if (begun < stream.Length) End();
        return stream.ToArray();
    }

    public static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        uint sum = ~0u;
        foreach (ulong word in MemoryMarshal.Cast<byte, ulong>(bytes)) sum = BitOperations.Crc32C(sum, word);
        foreach (byte rest in bytes[(bytes.Length & ~7)..]) sum = BitOperations.Crc32C(sum, rest);
        return ~sum;
    }
}

/// <summary>Takes them out again in the same order.</summary>
sealed class Unpacking
{
    readonly byte[] bytes;
    int at;

    public Unpacking(byte[] bytes)
    {
        this.bytes = bytes;
        int end = bytes.Length - sizeof(uint);
        if (end < 0 || Packing.Checksum(bytes.AsSpan(0, end)) != BitConverter.ToUInt32(bytes, end)) throw new InvalidDataException("it is not whole");
    }

    /// <summary>In bytes.</summary>
    public int Left => bytes.Length - sizeof(uint) - at;

    public T[] Take<T>(int count) where T : unmanaged => Look<T>(count).ToArray();

    /// <summary>Reads them without a copy.</summary>
    public ReadOnlySpan<T> Look<T>(int count) where T : unmanaged
    {
        var values = MemoryMarshal.Cast<byte, T>(bytes.AsSpan(at, count * Unsafe.SizeOf<T>()));
        at += count * Unsafe.SizeOf<T>();
        return values;
    }
}

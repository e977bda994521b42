/*
 * Tests Records, which writes object graphs in the binary format of .NET and reads them back as a
 * requested type. The nested types supply the difficult shapes: a byte enum, a struct, cycles,
 * nulls and a field that isn't stored. Stored turns a graph into bytes, which the tests compare,
 * cut, alter or decode with NrbfDecoder as an independent reader. Load gives null for a file that
 * it can't use and reports it.
 */
using System.Formats.Nrbf;
using System.Text;

namespace HollowHunt.Tests;

public class RecordsTests : SceneTest
{
    /// <summary>
    /// The underlying byte matters: a stored mood has to show up as a byte in value__.
    /// </summary>
    public enum Mood : byte { Calm, Angry = 7 }

    /// <summary>
    /// Neither Spot nor Item is marked [Serializable], and both are stored all the same.
    /// </summary>
    public struct Spot
    {
        public float X;
        public string Name;
    }

    [Serializable]
    public class Slot
    {
        public int saveNumber;
        public bool shown;
        public string title;
        public DateTime date;
        public Mood mood;
        public Spot spot;
        public List<Item> items = [];
        public List<float> amounts;
        public string[] words;
        public Mood[] moods;
        public Spot[] spots;
        public Slot next;
        /// <summary>
        /// Stays out of the file: Example sets it to 5, and it comes back as 0.
        /// </summary>
        [NonSerialized] public int seen;
    }

    public class Item
    {
        public string name;
        public Slot owner;
    }

    /// <summary>
    /// Gathers the awkward cases in one graph: two slots that refer to each other, items that point
    /// back to their owner, repeated and missing strings, and a null at the end of the list. Each
    /// call builds new objects, so a second call can serve as the expected values.
    /// </summary>
    static List<Slot> Example()
    {
        var first = new Slot
        {
            saveNumber = 3, shown = true, title = "Keller, spät", date = new(2031, 5, 7, 23, 59, 1, DateTimeKind.Local), mood = Mood.Angry,
            spot = new() { X = -1.5f, Name = "door" }, amounts = [1, 2.5f, 3], words = ["a", null, null, "a"],
            moods = [Mood.Angry, Mood.Calm], spots = [new() { X = 4 }], seen = 5,
        };
        // items is set to null against its initializer, which must not come back as an empty list.
        first.next = new() { saveNumber = 4, next = first, items = null };
        // Items 6 to 289 are null, 284 in a row, more than a count of one byte can express.
        for (int i = 0; i < 300; i++) first.items.Add(i is > 5 and < 290 ? null : new() { name = $"item {i}", owner = first });
        // Room for four but three entries, so the length of the stored array differs from the size
        // of the list.
        return new(4) { first, first.next, null };
    }

    static byte[] Stored(object root)
    {
        var stream = new MemoryStream();
        Records.Write(stream, root);
        return stream.ToArray();
    }

    [Fact]
    public void What_is_stored_comes_back_with_its_references()
    {
        Assert.True(Records.Save(UserFolders.Data + "/slots", Example()));
        var read = Records.Load<List<Slot>>(UserFolders.Data + "/slots");

        var (expected, first) = (Example()[0], read[0]);
        Assert.Equal(3, read.Count);
        Assert.Null(read[2]);
        // Compares identity, not content: the cycle must lead back to the very same object and not
        // to a copy.
        Assert.Same(first, first.next.next);
        Assert.Same(read[1], first.next);
        Assert.Null(read[1].items);
        Assert.Equal((3, true, "Keller, spät", expected.date, DateTimeKind.Local, Mood.Angry, 0),
            (first.saveNumber, first.shown, first.title, first.date, first.date.Kind, first.mood, first.seen));
        Assert.Equal((expected.spot, expected.spots[0]), (first.spot, first.spots[0]));
        Assert.Equal(expected.amounts, first.amounts);
        Assert.Equal(expected.words, first.words);
        Assert.Equal(expected.moods, first.moods);
        Assert.Equal(expected.items.Select(i => i?.name), first.items.Select(i => i?.name));
        Assert.All(first.items, item => Assert.True(item is null || item.owner == first));
    }

    [Fact]
    public void Any_reader_of_the_format_finds_names_that_no_move_of_a_class_changes()
    {
        var list = (ClassRecord)NrbfDecoder.Decode(new MemoryStream(Stored(Example())));
        Assert.Equal(["_items", "_size", "_version"], list.MemberNames);
        // The namespace HollowHunt.Tests is missing and the assembly is simply Game, version
        // 0.0.0.0. Code can therefore move to another namespace or assembly without making stored
        // files unreadable.
        Assert.Equal("System.Collections.Generic.List`1[[RecordsTests+Slot, Game, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null]]",
            list.TypeName.FullName);

        var slots = ((SZArrayRecord<SerializationRecord>)list.GetArrayRecord("_items")).GetArray();
        // The array is stored with its full capacity of 4, and only _size tells that 3 entries
        // count.
        Assert.Equal((4, 3), (slots.Length, list.GetInt32("_size")));
        var slot = (ClassRecord)slots[0];
        Assert.Equal(("RecordsTests+Slot", "Game"), (slot.TypeName.FullName, slot.TypeName.AssemblyName.Name));
        Assert.Equal(["saveNumber", "shown", "title", "date", "mood", "spot", "items", "amounts", "words", "moods", "spots", "next"], slot.MemberNames);
        Assert.Equal((byte)7, slot.GetClassRecord("mood").GetByte("value__"));
    }

    [Fact]
    public void Two_roots_stand_in_one_file()
    {
        // The first Read must stop exactly at the end of its root, or the second would begin in
        // the wrong place.
        var stream = new MemoryStream([.. Stored(new List<float> { 1, 2 }), .. Stored(new List<float> { 3 })]);
        Assert.Equal([1, 2], Records.Read<List<float>>(stream));
        Assert.Equal([3], Records.Read<List<float>>(stream));
    }

    [Fact]
    public void What_is_no_number_comes_back_as_nothing()
    {
        // NaN and infinities turn into 0, both as items of a list and, below, as a field of a
        // struct.
        Assert.Equal([0, 2, 0], Records.Read<List<float>>(new MemoryStream(Stored(new List<float> { float.NaN, 2, float.NegativeInfinity }))));
        Assert.Equal(0, Records.Read<List<Slot>>(new MemoryStream(Stored(new List<Slot> { new() { spot = new() { X = float.NaN } } })))[0].spot.X);
    }

    [Fact]
    public void A_file_cut_off_anywhere_is_set_aside()
    {
        byte[] whole = Stored(new List<Item> { new() { name = "lamp" } });
        // Starts with the empty file and ends one byte short of the whole. The length check shows
        // that the file is set aside unchanged.
        for (int length = 0; length < whole.Length; length++)
        {
            string path = $"{UserFolders.Data}/cut{length}";
            File.WriteAllBytes(path, whole[..length]);
            Assert.Null(Records.Load<List<Item>>(path));
            Assert.Equal(length, new FileInfo(path + ".damaged1").Length);
            AssertLogged($"cut{length}");
        }
    }

    [Fact]
    public void No_damage_within_a_file_reaches_the_game()
    {
        byte[] content = Stored(Example());
        for (int at = 0; at < content.Length; at += 5)
        {
            content[at] ^= 0xff;
            File.WriteAllBytes($"{UserFolders.Data}/at{at}", content);
            // Some changes still give a readable graph, so either result will do; but Load must
            // not throw, and a null must have been reported. The byte is then restored, so that
            // each file has just one wrong byte.
            if (Records.Load<List<Slot>>($"{UserFolders.Data}/at{at}") is null) AssertLogged($"at{at}");
            content[at] ^= 0xff;
        }
    }

    /// <summary>A few hundred lists in a few kilobytes, each of which claims a million items.</summary>
    [Fact]
    public void Small_files_can_t_take_all_memory()
    {
        // The capacity 5555 serves as a mark that can be found among the bytes. As the lists hold
        // nothing but nulls, the file stays small however long they claim to be.
        string content = Encoding.Latin1.GetString(Stored(Enumerable.Range(0, 200).Select(_ => new Slot { items = new(5555) { null } }).ToList()));
        static string Bytes(int number) => Encoding.Latin1.GetString(BitConverter.GetBytes(number));
        long before = GC.GetAllocatedBytesForCurrentThread();
        // 200 arrays of 900,000 references at 8 bytes each would take about 1.4 GB.
        File.WriteAllBytes(UserFolders.Data + "/greedy", Encoding.Latin1.GetBytes(content.Replace(Bytes(5555), Bytes(900_000))));
        Assert.Null(Records.Load<List<Slot>>(UserFolders.Data + "/greedy"));
        AssertLogged("greedy");
        // The limit of 64 MiB also covers the strings and bytes made here for the altered file.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 64 << 20);
    }

    [Fact]
    public void A_file_with_other_records_or_a_false_length_is_refused()
    {
        byte[] lengthy = Stored(new List<float> { 1, 2, 3, 4 });
        // Finds the length 4, stored with its lowest byte first, and sets its highest byte: the
        // array now claims 0x7f000004 items, over two billion.
        lengthy[lengthy.AsSpan().LastIndexOf((ReadOnlySpan<byte>)[4, 0, 0, 0, 11]) + 3] = 0x7f;

        // Well-formed files of the wrong kind: a list of another class, a list of numbers, and an
        // item without a list. The last one has the false length.
        foreach (byte[] content in new[] { Stored(new List<Slot> { new() }), Stored(new List<int> { 1 }), Stored(new Item()), lengthy })
        {
            File.WriteAllBytes(UserFolders.Data + "/foreign", content);
            Assert.Null(Records.Load<List<Item>>(UserFolders.Data + "/foreign"));
            AssertLogged("foreign");
        }
    }
}

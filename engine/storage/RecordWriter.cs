using System.Text;

namespace Engine;

/// <summary>Writes an object and all that it refers to in the binary record format MS-NRBF.</summary>
/// <remarks>Values stand inside the record that has them; objects follow in the order in which they were first referred to.</remarks>
sealed class RecordWriter(Stream stream)
{
    const int LibraryId = 2;

    readonly BinaryWriter to = new(stream, Encoding.UTF8, leaveOpen: true);
    readonly Dictionary<object, int> ids = new(ReferenceEqualityComparer.Instance);
    readonly Queue<object> waiting = [];
    readonly Dictionary<Type, int> described = [];
    int lastId;

    public void Write(object root)
    {
        Record(0);
        to.Write(Refer(root));
        foreach (int number in (ReadOnlySpan<int>)[-1, 1, 0]) to.Write(number);

        if (StoredTypes.NeedsLibrary(root.GetType()))
        {
            lastId = LibraryId;
            Record(12);
            to.Write(LibraryId);
            to.Write(StoredTypes.Library);
        }

        while (waiting.TryDequeue(out object next))
        {
            if (next is Array array) WriteArray(array);
            else WriteMembers(next.GetType(), next, ids[next]);
        }
        Record(11);
        to.Flush();
    }

    void Record(byte kind) => to.Write(kind);

    int Refer(object target)
    {
        if (ids.TryGetValue(target, out int id)) return id;

        waiting.Enqueue(target);
        return ids[target] = ++lastId;
    }

    void WriteMembers(Type type, object target, int id)
    {
        var members = StoredTypes.MembersOf(type);
        if (described.TryGetValue(type, out int first))
        {
            Record(1);
            to.Write(id);
            to.Write(first);
        }
        else
        {
            described.Add(type, id);
            bool system = StoredTypes.IsSystem(type);
            Record((byte)(system ? 4 : 5));
            to.Write(id);
            to.Write(StoredTypes.NameOf(type));
            to.Write(members.Length);
            foreach (var member in members) to.Write(member.Name);
            foreach (var member in members) to.Write(Kind(member.FieldType));
            foreach (var member in members) WriteDetails(member.FieldType);
            if (!system) to.Write(LibraryId);
        }
        foreach (var member in members) WriteValue(member.FieldType, member.GetValue(target));
    }

    void WriteArray(Array array)
    {
        var type = array.GetType().GetElementType();
        byte primitive = StoredTypes.PrimitiveNumber(type);
        Record((byte)(primitive > 0 ? 15 : type == typeof(string) ? 17 : 7));
        to.Write(ids[array]);
        if (primitive > 0)
        {
            to.Write(array.Length);
            to.Write(primitive);
        }
        else if (type == typeof(string)) to.Write(array.Length);
        else
        {
            to.Write((byte)0); // one row
            to.Write(1);
            to.Write(array.Length);
            to.Write(Kind(type));
            WriteDetails(type);
        }

        int nulls = 0;
        foreach (object item in array)
        {
            if (item is null)
            {
                nulls++;
                continue;
            }
            WriteNulls(ref nulls);
            WriteValue(type, item);
        }
        WriteNulls(ref nulls);
    }

    void WriteNulls(ref int count)
    {
        if (count == 1) Record(10);
        else if (count is > 1 and < 256)
        {
            Record(13);
            to.Write((byte)count);
        }
        else if (count > 0)
        {
            Record(14);
            to.Write(count);
        }
        count = 0;
    }

    void WriteValue(Type type, object value)
    {
        if (StoredTypes.PrimitiveNumber(type) > 0) WritePrimitive(value);
        else if (type.IsValueType) WriteMembers(type, value, -++lastId);
        else if (value is null) Record(10);
        else if (value is string text && !ids.ContainsKey(text))
        {
            Record(6);
            to.Write(ids[text] = ++lastId);
            to.Write(text);
        }
        else
        {
            Record(9);
            to.Write(Refer(value));
        }
    }

    void WritePrimitive(object value)
    {
        switch (value)
        {
            case bool v: to.Write(v); break;
            case byte v: to.Write(v); break;
            case char v: to.Write(v); break;
            case decimal v: to.Write(v.ToString(System.Globalization.CultureInfo.InvariantCulture)); break;
            case double v: to.Write(v); break;
            case short v: to.Write(v); break;
            case int v: to.Write(v); break;
            case long v: to.Write(v); break;
            case sbyte v: to.Write(v); break;
            case float v: to.Write(v); break;
            case TimeSpan v: to.Write(v.Ticks); break;
            case DateTime v: to.Write((ulong)v.Ticks | (ulong)v.Kind << 62); break;
            case ushort v: to.Write(v); break;
            case uint v: to.Write(v); break;
            case ulong v: to.Write(v); break;
        }
    }

    /// <summary>What a reader is told of a member's type before it meets the value.</summary>
    static byte Kind(Type type) =>
        StoredTypes.PrimitiveNumber(type) > 0 ? (byte)0
        : type == typeof(string) ? (byte)1
        : type == typeof(string[]) ? (byte)6
        : !type.IsArray ? (byte)(StoredTypes.IsSystem(type) ? 3 : 4)
        : StoredTypes.PrimitiveNumber(type.GetElementType()) > 0 ? (byte)7
        : Kind(type.GetElementType());

    void WriteDetails(Type type)
    {
        switch (Kind(type))
        {
            case 0: to.Write(StoredTypes.PrimitiveNumber(type)); break;
            case 7: to.Write(StoredTypes.PrimitiveNumber(type.GetElementType())); break;
            case 3: to.Write(StoredTypes.NameOf(type)); break;
            case 4:
                to.Write(StoredTypes.NameOf(type));
                to.Write(LibraryId);
                break;
        }
    }
}

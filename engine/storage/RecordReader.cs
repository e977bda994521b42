using System.Collections;
using System.Formats.Nrbf;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Makes objects out of records in the binary format MS-NRBF.</summary>
/// <remarks>The caller's type and its members' types say what is made, never the file: a record with another name is an error.</remarks>
sealed class RecordReader
{
    /// <summary>Of all arrays together: a few bytes can claim any number of them, each of any length.</summary>
    const int MostItems = 1_000_000;

    readonly Dictionary<SerializationRecordId, object> made = [];
    readonly Queue<(object Target, SerializationRecord Record)> unfilled = [];
    long items, mostItems;

    public T Read<T>(Stream stream) where T : class
    {
        mostItems = MostItems + stream.Length;
        object root = Make(typeof(T), NrbfDecoder.Decode(stream, leaveOpen: true));
        while (unfilled.TryDequeue(out var next)) Fill(next.Target, next.Record);
        return (T)root;
    }

    object Make(Type type, object value)
    {
        if (value is PrimitiveTypeRecord plain) value = plain.Value;
        // nobody stores such a number, and it would spread to all that is reckoned with it
        if (value is float number && !float.IsFinite(number)) value = 0f;
        if (value is not SerializationRecord record)
            return value is null && !type.IsValueType || value?.GetType() == type ? value : throw Unexpected(type, value);

        if (made.TryGetValue(record.Id, out object known)) return type.IsInstanceOfType(known) ? known : throw Unexpected(type, known);
        if (!Describes(record, type)) throw Unexpected(type, record.TypeName.FullName);
        if (type.IsEnum) return Enum.ToObject(type, ((ClassRecord)record).GetRawValue("value__"));

        object target = New(type, record);
        if (type.IsValueType) Fill(target, record);
        else
        {
            made.Add(record.Id, target);
            unfilled.Enqueue((target, record));
        }
        return target;
    }

    /// <summary>By name alone: a list's name holds those of libraries, which change.</summary>
    static bool Describes(SerializationRecord record, Type type) =>
        type.IsArray ? record is ArrayRecord { Rank: 1 }
        : record is ClassRecord && (StoredTypes.IsList(type)
            ? record.TypeName.FullName.StartsWith("System.Collections.Generic.List`1[")
            : record.TypeName.FullName == StoredTypes.NameOf(type));

    object New(Type type, SerializationRecord record)
    {
        if (type.IsArray) return Array.CreateInstance(type.GetElementType(), LengthOf((ArrayRecord)record));
        // a member that the file lacks keeps what its constructor gives it
        return type.IsValueType || type.GetConstructor([]) is not null ? Activator.CreateInstance(type) : RuntimeHelpers.GetUninitializedObject(type);
    }

    int LengthOf(ArrayRecord array)
    {
        items += array.Lengths[0];
        return items <= mostItems ? array.Lengths[0] : throw new InvalidDataException($"{items} items are more than any file of the game has");
    }

    void Fill(object target, SerializationRecord record)
    {
        if (target is Array array)
        {
            var items = Items((ArrayRecord)record, array.GetType());
            for (int i = 0; i < array.Length; i++) array.SetValue(Make(array.GetType().GetElementType(), items.GetValue(i)), i);
        }
        else if (target is IList list) FillList(list, (ClassRecord)record);
        else
        {
            var members = (ClassRecord)record;
            foreach (var member in StoredTypes.MembersOf(target.GetType()))
                if (members.HasMember(member.Name)) member.SetValue(target, Make(member.FieldType, members.GetRawValue(member.Name)));
        }
    }

    void FillList(IList list, ClassRecord record)
    {
        var type = list.GetType().GetGenericArguments()[0];
        var items = Items(record.GetArrayRecord("_items"), type.MakeArrayType());
        int count = record.GetInt32("_size");
        if (count < 0 || count > items.Length) throw new InvalidDataException($"A list of {items.Length} can't hold {count}");

        for (int i = 0; i < count; i++) list.Add(Make(type, items.GetValue(i)));
    }

    /// <summary>Plain values, or records where the items are more than that.</summary>
    Array Items(ArrayRecord record, Type type)
    {
        LengthOf(record);
        return record is SZArrayRecord<SerializationRecord> records ? records.GetArray() : record.GetArray(type);
    }

    static InvalidDataException Unexpected(Type wanted, object found) => new($"Expected {StoredTypes.NameOf(wanted)}, found {found ?? "nothing"}");
}

/*
 * Finds which source files depend on which others by reading an assembly's metadata and code
 * together with the portable pdb beside it. The constructor does all the work, and in a needed
 * order: homes is filled first, because every later step looks up the files of a type there. Then
 * Read walks bases, interfaces, signatures and method bodies, and ReadConstants searches the
 * source text. Uses end in Note, which pairs them with the files in reading, set beforehand.
 * Signatures are decoded only for the callbacks they make into this object; the bool results carry
 * nothing.
 */
using System.Collections.Immutable;
using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace HollowHunt.Tests;

/// <summary>Which source file of an assembly uses which other one, as the compiler has understood it.</summary>
public sealed class SourceUses : ISignatureTypeProvider<bool, object>
{
    /// <summary>Marks the files of types that have no code.</summary>
    static readonly Guid typesFiles = new("932E74BC-DBA9-4478-8D46-0F32A7BAB3D3");

    /// <summary>
    /// Keyed as Read puts the bytes together: a short code is its one byte, a long one is 0xFE00
    /// plus the second, as 0xFE01 for ceq.
    /// </summary>
    static readonly Dictionary<int, OperandType> operands =
        typeof(OpCodes).GetFields().Select(f => f.GetValue(null)).OfType<OpCode>().ToDictionary(code => (int)(ushort)code.Value, code => code.OperandType);

    readonly PEReader assembly;
    readonly MetadataReader types, files;
    /// <summary>
    /// The files each type is written in. Only a single entry is a clear home; several mean a type
    /// spread over files.
    /// </summary>
    readonly Dictionary<TypeDefinitionHandle, string[]> homes = [];
    /// <summary>
    /// The files for which uses are being noted at the moment; while it is empty nothing is
    /// recorded.
    /// </summary>
    string[] reading;

    public HashSet<(string File, string Used)> All { get; } = [];

    public SourceUses(Assembly of)
    {
        assembly = new(File.OpenRead(of.Location));
        types = assembly.GetMetadataReader();
        files = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(of.Location, "pdb"))).GetMetadataReader();
        foreach (var type in types.TypeDefinitions) homes[type] = HomesOf(type);
        foreach (var type in types.TypeDefinitions) Read(type);
        ReadConstants();
        // Metadata and method bodies are read out of this reader, so it can be closed only after
        // the last pass.
        assembly.Dispose();
    }

    string NameOf(DocumentHandle file) => files.GetString(files.GetDocument(file).Name);

    string[] HomesOf(TypeDefinitionHandle handle)
    {
        HashSet<string> found = [];
        // Such an entry is a row of compressed integers, each the number of a document, so it is
        // read until no bytes remain.
        foreach (var info in files.GetCustomDebugInformation(handle).Select(files.GetCustomDebugInformation))
            if (files.GetGuid(info.Kind) == typesFiles)
                for (var list = files.GetBlobReader(info.Value); list.RemainingBytes > 0;)
                    found.Add(NameOf(MetadataTokens.DocumentHandle(list.ReadCompressedInteger())));
        var type = types.GetTypeDefinition(handle);
        foreach (var method in type.GetMethods())
            if (HomeOf(method) is { } home) found.Add(home);
        // The files of nested types stand in only when the type itself has led to none, and the
        // search goes down as far as it must.
        if (found.Count == 0) foreach (var inner in type.GetNestedTypes()) found.UnionWith(HomesOf(inner));
        return [.. found];
    }

    /// <summary>
    /// The pdb names a document for the whole method when all its code lies in one file. With code
    /// from several, Document is nil and the file of the first sequence point is taken; with no
    /// sequence points at all the result is null.
    /// </summary>
    string HomeOf(MethodDefinitionHandle method)
    {
        var code = files.GetMethodDebugInformation(method);
        if (!code.Document.IsNil) return NameOf(code.Document);
        return code.SequencePointsBlob.IsNil ? null : NameOf(code.GetSequencePoints().First().Document);
    }

    void Read(TypeDefinitionHandle handle)
    {
        var type = types.GetTypeDefinition(handle);
        // what belongs to a type of several files belongs to none of them
        string[] home = reading = homes[handle].Length == 1 ? homes[handle] : [];
        Note(type.BaseType);
        foreach (var part in type.GetInterfaceImplementations()) Note(types.GetInterfaceImplementation(part).Interface);
        foreach (var field in type.GetFields()) types.GetFieldDefinition(field).DecodeSignature(this, null);
        foreach (var method in type.GetMethods())
        {
            // A method with a file of its own counts for that file even in a type of several
            // files; others, such as abstract ones, fall back on the type's home.
            reading = HomeOf(method) is { } file ? [file] : home;
            var definition = types.GetMethodDefinition(method);
            definition.DecodeSignature(this, null);
            // An address of 0 means that there is no body, as for abstract methods.
            if (definition.RelativeVirtualAddress != 0) Read(assembly.GetMethodBody(definition.RelativeVirtualAddress));
        }
    }

    /// <summary>
    /// Steps through the code by hand. Each operand must be passed by exactly its size, or the next
    /// byte taken for an operation would lie in the middle of an operand.
    /// </summary>
    void Read(MethodBodyBlock body)
    {
        if (!body.LocalSignature.IsNil) types.GetStandaloneSignature(body.LocalSignature).DecodeLocalSignature(this, null);
        for (var code = body.GetILReader(); code.RemainingBytes > 0;)
        {
            int operation = code.ReadByte();
            switch (operands[operation == 0xFE ? 0xFE00 | code.ReadByte() : operation])
            {
                case OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok or OperandType.InlineType:
                    Note(MetadataTokens.EntityHandle(code.ReadInt32()));
                    break;
                case OperandType.InlineNone: break;
                case OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar: code.Offset++; break;
                case OperandType.InlineVar: code.Offset += 2; break;
                case OperandType.InlineI8 or OperandType.InlineR: code.Offset += 8; break;
                case OperandType.InlineSwitch:
                    // The count is followed by one target of four bytes for each way: three ways
                    // make 4 + 12 bytes.
                    int ways = code.ReadInt32();
                    code.Offset += 4 * ways;
                    break;
                // The operands left over are four bytes wide, among them long branches, strings,
                // whole numbers and short floats.
                default: code.Offset += 4; break;
            }
        }
    }

    /// <summary>
    /// Follows a token until it arrives at files: a member leads to its type, a type specification
    /// to the types in its signature. A type reference has no case here, so what belongs to other
    /// assemblies drops out.
    /// </summary>
    void Note(EntityHandle used)
    {
        if (used.IsNil) return;

        switch (used.Kind)
        {
            case HandleKind.TypeDefinition: Note(homes[(TypeDefinitionHandle)used]); break;
            case HandleKind.TypeSpecification: types.GetTypeSpecification((TypeSpecificationHandle)used).DecodeSignature(this, null); break;
            case HandleKind.FieldDefinition: Note(types.GetFieldDefinition((FieldDefinitionHandle)used).GetDeclaringType()); break;
            case HandleKind.MemberReference: Note(types.GetMemberReference((MemberReferenceHandle)used).Parent); break;
            // The method's own file is more exact than its type's, which may have several and
            // would then be dropped.
            case HandleKind.MethodDefinition when HomeOf((MethodDefinitionHandle)used) is { } home: Note(home); break;
            case HandleKind.MethodDefinition: Note(types.GetMethodDefinition((MethodDefinitionHandle)used).GetDeclaringType()); break;
            case HandleKind.MethodSpecification:
                // A call such as Get<doorSystem>() uses both the method and the type argument, and
                // the latter is found only by decoding the signature.
                var generic = types.GetMethodSpecification((MethodSpecificationHandle)used);
                Note(generic.Method);
                generic.DecodeSignature(this, null);
                break;
        }
    }

    void Note(params string[] used)
    {
        // With several files it is unclear which one is meant, and with none there is nothing to
        // name.
        if (used.Length != 1) return;

        foreach (string file in reading)
            if (file != used[0]) All.Add((file, used[0]));
    }

    /// <summary>Of a constant only its value is left in the assembly.</summary>
    void ReadConstants()
    {
        // Keyed by the bare names of type and field, as they are written in source. Members of
        // enums are literal fields too and so are found here as well.
        Dictionary<string, string[]> constants = [];
        foreach (var field in types.FieldDefinitions.Select(types.GetFieldDefinition).Where(f => f.Attributes.HasFlag(FieldAttributes.Literal)))
            constants[$"{types.GetString(types.GetTypeDefinition(field.GetDeclaringType()).Name)}.{types.GetString(field.Name)}"] =
                homes[field.GetDeclaringType()];
        // The paths are those the pdb has recorded, so files that aren't at that place are passed
        // over.
        foreach (string file in homes.Values.SelectMany(home => home).Distinct().Where(File.Exists))
        {
            reading = [file];
            // A name must not follow a word character, a dot or a quote: TwoWays.Width is found,
            // but of A.TwoWays.Width only A.TwoWays is matched.
            foreach (Match name in Regex.Matches(File.ReadAllText(file), @"(?<![\w.""])[A-Z]\w*\.[A-Z]\w*"))
                if (constants.TryGetValue(name.Value, out string[] home)) Note(home);
        }
    }

    /// <summary>
    /// The callback through which signatures record a use: decoding a List&lt;Transform&gt; comes
    /// here for Transform if this assembly defines it.
    /// </summary>
    bool ISimpleTypeProvider<bool>.GetTypeFromDefinition(MetadataReader reader, TypeDefinitionHandle type, byte kind)
    {
        Note(type);
        return true;
    }

    // nothing else in a signature has a file
    bool ISignatureTypeProvider<bool, object>.GetFunctionPointerType(MethodSignature<bool> signature) => true;
    bool ISignatureTypeProvider<bool, object>.GetGenericMethodParameter(object context, int index) => true;
    bool ISignatureTypeProvider<bool, object>.GetGenericTypeParameter(object context, int index) => true;
    bool ISignatureTypeProvider<bool, object>.GetModifiedType(bool modifier, bool type, bool isRequired) => true;
    bool ISignatureTypeProvider<bool, object>.GetPinnedType(bool element) => true;
    bool ISignatureTypeProvider<bool, object>.GetTypeFromSpecification(MetadataReader reader, object context, TypeSpecificationHandle type, byte kind) => true;
    bool IConstructedTypeProvider<bool>.GetArrayType(bool element, ArrayShape shape) => true;
    bool IConstructedTypeProvider<bool>.GetByReferenceType(bool element) => true;
    bool IConstructedTypeProvider<bool>.GetGenericInstantiation(bool generic, ImmutableArray<bool> arguments) => true;
    bool IConstructedTypeProvider<bool>.GetPointerType(bool element) => true;
    bool ISZArrayTypeProvider<bool>.GetSZArrayType(bool element) => true;
    bool ISimpleTypeProvider<bool>.GetPrimitiveType(PrimitiveTypeCode type) => true;
    bool ISimpleTypeProvider<bool>.GetTypeFromReference(MetadataReader reader, TypeReferenceHandle type, byte kind) => true;
}

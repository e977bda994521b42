namespace Qorvel;

/// <summary>
/// Saved games keep it. As one is loaded it is set again before anything starts, as though a designer had set it so.
/// </summary>
/// <remarks>For a number, a choice or a yes or no of a component that stands in a scene, also in the records of a list that is marked itself.</remarks>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class KeptAttribute : Attribute;

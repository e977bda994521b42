namespace Qorvel;

/// <summary>An object that is being made and takes its time.</summary>
public class craftObjectInTimeSimpleInfo;

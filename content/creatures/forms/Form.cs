namespace HollowHunt;

/// <summary>How a body lies, spreads or folds by what is around it, beyond what its clips do.</summary>
public abstract record Form;

namespace Qorvel;

/// <summary>The rows of the options menu.</summary>
public class playerOptionsEditorSystem : Behaviour;

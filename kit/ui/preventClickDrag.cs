namespace Qorvel;

/// <summary>A list that only the wheel and its bar move, so that a drag can do something else in it.</summary>
public class preventClickDrag : ScrollView
{
    protected override void OnDragStart(Pointer pointer) { }
    protected override void OnDrag(Pointer pointer) { }
    protected override void OnDragEnd(Pointer pointer) { }
}

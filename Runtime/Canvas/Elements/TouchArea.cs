namespace Quandrel.Runtime;

/// <summary>Draws nothing but catches touches.</summary>
public class TouchArea : Graphic
{
    public TouchArea() => CatchesTouches = true;

    protected internal override void Draw(ShapeBatch batch, in Box box) { }
}

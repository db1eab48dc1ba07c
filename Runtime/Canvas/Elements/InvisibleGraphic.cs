namespace Quandrel.Runtime;

/// <summary>Draws nothing but catches touches.</summary>
public class InvisibleGraphic : Graphic
{
    public InvisibleGraphic() => CatchesTouches = true;

    protected internal override void Draw(ShapeBatch batch, in Box box) { }
}

namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>A ball of glass around a head, on a panel that faces the camera: an edge, a breath of light, and a shine.</summary>
public sealed class GlassFace : Graphic
{
    protected override void Draw(ShapeBatch batch, in Box box)
    {
        float radius = box.W / 2;
        batch.Fill(box, radius, new Rgba(200, 225, 255, 52), new Rgba(170, 190, 255, 20));
        batch.Ring(box.Centre, radius, radius * .05f, 0, 1, new Rgba(255, 255, 255, 235), new Rgba(214, 214, 255, 190));
        batch.Ring(box.Centre, radius * .86f, radius * .085f, .80f, .11f, new Rgba(255, 255, 255, 225), new Rgba(255, 255, 255, 225));
    }
}

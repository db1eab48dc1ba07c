namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The empty way of a round bar.</summary>
internal sealed class RingFace : Graphic
{
    public required float Width { get; init; }

    protected override void Draw(ShapeBatch batch, in Box box) => batch.Ring(box.Centre, box.W / 2, Width, 0, 1, Theme.WellDeep, Theme.Well);
}

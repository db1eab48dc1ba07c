namespace Quandrel.TitanDash.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Puts the dream of a level around it.</summary>
internal sealed class Dreaming : Component
{
    public required Dream Dream { get; init; }

    /// <summary>By then all pieces of the road are there.</summary>
    protected override void OnStarted()
    {
        Scenes.Find<DreamLight>()?.Show(Dream);
        foreach (var piece in Object.GetAllInChildren<MeshRenderer>())
            if (piece.Mesh == Roadway.Slab.Mesh && piece.SecondColour != Rgba.White) piece.SecondColour = Dream.Kerb;
    }
}

namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Turns a log another way than its neighbours, and lets hens and mushrooms settle on it once it lies on the board.</summary>
internal sealed class LivedOn : Component
{
    private const float Top = .38f, Aside = -.16f;

    private static readonly (MeshRecipe? Who, float Size, float Turn)[] Kinds =
        [(Livestock.Hen, .5f, -14), (null, 0, 22), (Nature.Mushroom, .8f, 4), (null, 0, -32)];

    protected override void OnCreated()
    {
        var piece = Object.Parent == null ? null : Object.Parent.Get<VillageFuseBlock>();
        if (piece == null) return;
        var (who, size, turn) = Kinds[Math.Abs(piece.Coordinates.X + 2 * piece.Coordinates.Z) % Kinds.Length];
        Transform.LocalAngles = new(0, turn, 0);
        if (who == null) return;
        var place = new Vector3(Aside, Pieces.Floor + Top, 0);
        Object.Add(new SceneObject(who.Name, place, new(0, BoardScene.Heading + 160 - turn, 0), size) { who.Drawn() });
    }
}

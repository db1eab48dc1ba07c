namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Runtime;

/// <summary>The price that he pays is large, and stands over his hat where it would hide his face: he sees at once whether he stands right.</summary>
public sealed class PriceFeel : Component
{
    private const float Far = .5f, Near = 1.05f, Soft = 9, Hat = 2.1f, Chin = .9f;

    public required CellUI Price { get; init; }

    /// <summary>What is seen of it; the price itself stays over its place.</summary>
    public required RectTransform Sign { get; init; }

    private float size;

    protected override void OnUpdate()
    {
        if (!GameManager.Exists(out var game)) return;
        bool isPaying = game.IsBeingPaid(Price.cell);
        size = size.Nearing(isPaying ? Near : Far, Soft);
        int last = Object.Parent!.Children.Count - 1;
        if (isPaying && Object.SiblingIndex != last) Object.SiblingIndex = last;        // no other one hides it
        Transform.LocalScale = new(size);
        Sign.AnchoredPosition = new(0, Sign.AnchoredPosition.Y.Nearing(Hidden(game.player.Transform.Position) / MathF.Max(size, Far), Soft));
    }

    /// <summary>How far it has to rise to stand over his hat instead of before his face, in units of the canvas.</summary>
    private float Hidden(Vector3 walker)
    {
        Vector3 place = Stage.Current.CurvedScreenPoint(Price.worldPos), chin = Stage.Current.CurvedScreenPoint(walker + Chin * Vector3.UnitY),
            hat = Stage.Current.CurvedScreenPoint(walker + Hat * Vector3.UnitY);
        float unit = size * GameView.ScaleFactor, half = Sign.Width / 2 * unit + (hat.Y - chin.Y) / 2;
        bool isBefore = place.Y + Sign.Height * unit > chin.Y && place.Y < hat.Y && MathF.Abs(place.X - hat.X) < half;
        return isBefore ? (hat.Y - place.Y) / GameView.ScaleFactor : 0;
    }
}

namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Belongs on a panel in the world: a text that the edge of the picture would cut is not shown, nor one that has been read.</summary>
public sealed class WholeInPicture : Component
{
    private float read;

    public required Label Text { get; init; }

    /// <summary>Seconds that it takes to read; who has been out of the picture is introduced once more.</summary>
    public float Reading { get; init; } = float.MaxValue;

    /// <summary>The part of the picture's height where it may be read, from below: other places may belong to counters.</summary>
    public (float From, float To) Heights { get; init; } = (0, 1);

    /// <summary>While it is true, something more important is being said.</summary>
    public Func<bool> IsHushed { get; init; } = static () => false;

    protected override void OnLateUpdate()
    {
        var aside = Stage.Current.Camera.Right * (Text.PreferredSize(float.MaxValue).X / WorldPanel.UnitsPerMetre / 2);
        Vector3 left = Stage.Current.CurvedScreenPoint(Transform.Position - aside),
            right = Stage.Current.CurvedScreenPoint(Transform.Position + aside);
        bool isWhole = left.X > -GameView.Beside && right.X < GameView.Width + GameView.Beside && left.Y > GameView.Height * Heights.From
            && left.Y < GameView.Height * Heights.To;
        read = isWhole ? read + Clock.Delta : 0;
        Text.Alpha = Text.Alpha.Blinking(isWhole && read < Reading && !IsHushed());
    }
}

namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Fades words that would be cut off by the counters at the top of the picture or by its sides, or would lie on the keys below or on the
/// woodcutter's face.
/// </summary>
internal sealed class BelowCounters : Component
{
    private const float Highest = .80f, Aside = .3f, Lowest = .28f, Above = .1f, Head = 1.1f;

    private Transform? hero;

    /// <summary>Asked all the time; none: always.</summary>
    public Func<bool>? IsNews { get; set; }

    public required CanvasGroup Group { get; init; }

    /// <summary>Half of its width, as a share of the picture's height.</summary>
    public float Half { get; init; } = .085f;

    protected override void OnStarted() => hero = Scenes.FindTagged("Player")?.Transform;

    protected override void OnLateUpdate()
    {
        var at = Stage.Current.CurvedScreenPoint(Transform.Position);
        bool isFree = at.Y < GameView.Height * Highest && at.Y > GameView.Height * Lowest
            && MathF.Min(at.X, GameView.Width - at.X) + GameView.Beside > GameView.Height * Half;
        if (hero != null)
        {
            var face = Stage.Current.CurvedScreenPoint(hero.Position + new Vector3(0, Head, 0));
            isFree &= MathF.Abs(face.X - at.X) > GameView.Width * Aside || MathF.Abs(face.Y - at.Y) > GameView.Height * Above;
        }

        if (IsNews is not null) isFree &= IsNews();
        Group.Alpha = Group.Alpha.Blinking(isFree);
    }
}

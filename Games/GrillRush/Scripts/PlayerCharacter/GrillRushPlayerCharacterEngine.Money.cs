/*
 * Animates notes only; no balance is changed here. AnimateMoneyToPlayer takes existing notes and
 * destroys them on arrival, while AnimateMoneyFromPlayer makes its own, sends them off and returns
 * at once.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Notes that stream into the player and out of him.</summary>
public sealed partial class GrillRushPlayerCharacterEngine
{
    private const int MostNotes = 20;
    private const float CollectSeconds = 0.125f, NoteDelay = 0.01f, FlightHeight = 2, FlightSeconds = 0.4f;
    private const float RiseSeconds = 0.1f, GrowSeconds = 0.2f, FirstSize = 0.3f, Strewn = 0.3f, PaySeconds = 0.3f;

    public required Template _moneyTemplate;

    /// <summary>Where notes fly to, and from where they start.</summary>
    public required Transform _moneyTarget;

    /// <summary>Ends when the next may follow; the last notes are still in the air then.</summary>
    public async Task AnimateMoneyToPlayer(IReadOnlyList<SceneObject> moneys, CancellationToken ct)
    {
        // Fits all starts into CollectSeconds: 50 notes follow each other by 0.0025 s, 5 notes by
        // the upper limit of 0.01 s. An empty list does not divide by zero but still waits below.
        float delay = MathF.Min(CollectSeconds / Math.Max(moneys.Count, 1), NoteDelay);
        for (int i = 0; i < moneys.Count; i++) FlyHome(moneys[i], i * delay);
        await Wait.Seconds(CollectSeconds, ct);
    }

    public void AnimateMoneyFromPlayer(int amount, Vector3 to, TimeSpan depositDelay)
    {
        // Spread over the whole amount, not over the notes shown: 100 in 2 s gives 0.02 s, so the
        // 20 visible notes have all started after 0.38 s.
        float interval = amount > 0 ? (float)depositDelay.TotalSeconds / amount : 0;
        for (int i = 0; i < Math.Min(amount, MostNotes); i++)
        {
            var note = _moneyTemplate.Create(_moneyTarget.Position, Angles3.ToRotation(AnyTurn()));
            var place = note.Transform;
            place.LocalScale = new(FirstSize);
            var up = _moneyTarget.Position + Vector3.UnitY + InSphere() * Strewn;
            Tweens.Sequence().Wait(i * interval)
                .Append(place.TweenMove(up, RiseSeconds)).Join(place.TweenScale(1, GrowSeconds))
                .Append(place.TweenJump(to with { Y = 0 }, HopHeight, PaySeconds))
                .OnComplete(note.Destroy);
        }
    }

    private void FlyHome(SceneObject note, float delay) => Tweens.After(delay, () =>
    {
        // The note may have been destroyed during its delay.
        if (note == null) return;
        // Must precede the local jump: as a child of the target, the note flies to its origin and
        // so follows a walking player.
        note.SetParent(_moneyTarget.Object);
        note.Transform.TweenRotate(AnyTurn(), FlightSeconds);
        note.Transform.TweenLocalJump(Vector3.Zero, FlightHeight, FlightSeconds).OnComplete(note.Destroy);
    }).For(note);

    private static Vector3 AnyTurn() => new(Dice.Range(-30, 38), Dice.Range(0, 359), Dice.Range(-30, 38));

    private static Vector3 InSphere()
    {
        var point = new Vector3(Dice.Range(-1f, 1f), Dice.Range(-1f, 1f), Dice.Range(-1f, 1f));
        // A point in the corners of the cube, outside the unit sphere, keeps its direction but
        // gets a random length instead of being drawn again.
        return point.Length() > 1 ? Vector3.Normalize(point) * Dice.Value : point;
    }
}

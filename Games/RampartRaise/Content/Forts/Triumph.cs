namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>When the last rival has fallen, the player leaps to his side and throws up his arms; both are in the last picture.</summary>
public sealed class Triumph : Component
{
    private const float After = .9f, LeapSeconds = .6f, LeapHeight = 2.2f, Beside = 1.15f;

    private static readonly float[] Ways = [90, -90, 135, -135, 180, 45, -45, 0];

    private readonly List<RampartRaiseCharacter> _rivals = [];
    private RampartRaiseCharacter? _player;
    private bool _isOver;

    public required RampartRaiseEngine Engine { get; init; }
    public required Battlefield Field { get; init; }

    /// <summary>Who is in the last picture.</summary>
    public IEnumerable<SceneObject> Heroes()
    {
        if (_player != null) yield return _player.Object;
        if (_isOver && _rivals.Count > 0) yield return _rivals[^1].Object;
    }

    protected override void OnStarted() => _player = Engine.RampartRaiseCharacters.Find(static character => !character.IsNPC);

    protected override void OnUpdate()
    {
        foreach (var rival in Engine.RampartRaiseCharacters)
            if (rival.IsNPC && !rival.Alive && !_rivals.Contains(rival)) _rivals.Add(rival);
        if (_isOver || !Engine.HasEnded || _player == null || !_player.Alive) return;
        _isOver = true;
        Tweens.After(After, Leap).For(this);
    }

    private void Leap()
    {
        if (_player == null || _rivals.Count == 0) return;
        if (_player.Object.TryGet<PlayerController>(out var controller)) controller.Enabled = false;
        if (_player.Get<Body>() is { } body) (body.Velocity, body.IsKinematic) = (Vector3.Zero, true);
        _player._animator.Set("moving", false);
        _player._stackParent.TweenScale(0, LeapSeconds / 2);         // a tower of bricks would hide whom the picture is about
        _player.Transform.KillTweens(complete: true);
        _player.Transform.TweenJump(FindPlace(_rivals[^1].Transform.Position), LeapHeight, LeapSeconds)
            .OnComplete(() => _player._animator.Trigger("Cheer"));
    }

    /// <summary>Beside him as the camera sees it, or wherever there is room.</summary>
    private Vector3 FindPlace(Vector3 rival)
    {
        foreach (float way in Ways)
        {
            var place = rival + Vector3.Transform(Vector3.UnitZ * Beside, Angles3.ToRotation(0, Field.CameraHeading + way, 0));
            if (Field.IsFree(new(place.X, place.Z))) return place with { Y = 0 };
        }

        return rival with { Y = 0 };
    }
}

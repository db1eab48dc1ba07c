using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Slicing;

/// <summary>Decides after each cut which part stays and which ones fall; in the end somebody eats those.</summary>
public sealed class SliceManager : Component
{
    private const float Blast = 300, BlastRadius = 4, PunchSeconds = .2f, Elasticity = .2f;
    private const float ClearSeconds = .5f, BeforeMeal = .7f, JumpPower = 2, JumpSeconds = 1, WidestGap = 1, BiteAt = .9f, GoneSeconds = .1f,
        EatenScale = .4f, BetweenBites = .3f;

    private static readonly Vector3 Punch = new(.2f, -.2f, .2f);

    /// <summary>From here one looks for the part that stays.</summary>
    public required Transform RaycastPoint;

    /// <summary>Bouncers move before their piece, or above it.</summary>
    public Vector3 BouncerColliderOffset = new(0, 0, -1);

    /// <summary>The whole food. It refers to this component, so it is set last.</summary>
    public Slice InitialSlice = null!;
    public required int _sliceMask;
    public required List<Bouncer> _boucers;

    /// <summary>Where eaten pieces fly to, and who is glad of each.</summary>
    public required Transform _mouth, _character;
    public required Template _eatEffect;
    public required VirtualCamera _endCamera;
    public required SceneObject _endPopup;
    public Template? _sliceEffect;

    /// <summary>The cuts come from above, not from the front.</summary>
    public bool FromTop;

    private readonly List<Slice> _eatablePieces = [];
    private SceneObject? _bounceCollider;
    private Slice? _mainPiece;

    /// <summary>In the order in which they fell.</summary>
    public IReadOnlyList<Slice> EatablePieces => _eatablePieces;

    /// <summary>What is still to be cut; the whole food before the first cut.</summary>
    public Slice MainPiece => ReferenceEquals(_mainPiece, null) ? InitialSlice : _mainPiece;

    public bool IsEating { get; private set; }

    /// <summary>Pieces that are gone.</summary>
    public int Eaten { get; private set; }

    public void CheckThese(SliceData arguments) => CheckSlices(arguments).Forget();

    public async Task CheckSlices(SliceData arguments)
    {
        await Wait.NextFrame(DestroyToken);
        var staying = FindStaying(arguments.Parts);
        for (int i = 0; i < arguments.Parts.Length; i++)
        {
            var part = arguments.Parts[i];
            part.Name = $"Slice {i}";
            Log.Info($"Checking {part.Name}");
            if (staying == null) continue;
            if (part == staying) Keep(part);
            else LetFall(part);
        }
    }

    /// <summary>Once; there is no second helping.</summary>
    public async Task Eat()
    {
        if (IsEating) return;
        IsEating = true;
        _endCamera.Object.SetActive(true);
        if (MainPiece != null) MainPiece.Transform.TweenScale(0, ClearSeconds);
        foreach (var bouncer in _boucers) bouncer.Transform.TweenScale(0, ClearSeconds);
        await Wait.Seconds(BeforeMeal, DestroyToken);
        Task last = Task.CompletedTask;
        foreach (var piece in _eatablePieces)
        {
            last = Swallow(piece);
            await Wait.Seconds(BetweenBites, DestroyToken);
        }

        await last;
        _endPopup.SetActive(true);
    }

    protected override void OnStarted() => _bounceCollider = InitialSlice.CreateBouncerCollider();

    protected override void OnUpdate()
    {
        if (DeveloperKeys.AreOn && Input.IsReleased(Key.D)) Eat().Forget();
    }

    /// <summary>The part under the marker. A cut right through its place leaves a gap there: then it is the nearest one.</summary>
    private SceneObject? FindStaying(SceneObject[] parts)
    {
        if (Physics.Raycast(RaycastPoint.Position, FromTop ? -Vector3.UnitY : Vector3.UnitZ, out var hit, layers: _sliceMask)
            && parts.Contains(hit.Object)) return hit.Object;
        var nearest = parts.MinBy(Gap);
        return nearest != null && Gap(nearest) < WidestGap ? nearest : null;
    }

    /// <summary>How far the marker's sight passes by a part.</summary>
    private float Gap(SceneObject part)
    {
        var (low, high) = part.Require<Collider>().Bounds;
        var place = RaycastPoint.Position;
        var off = place - Vector3.Clamp(place, low, high);
        return new Vector2(off.X, FromTop ? off.Z : off.Y).Length();
    }

    private void Keep(SceneObject part)
    {
        Log.Info($"{Object.Name} stays in place");
        if (_bounceCollider != null) _bounceCollider.Destroy();
        _mainPiece = part.Require<Slice>();
        _bounceCollider = _mainPiece.CreateBouncerCollider();
        part.Transform.TweenPunchScale(Punch, PunchSeconds, vibrato: 1, Elasticity);
    }

    private void LetFall(SceneObject part)
    {
        var body = part.Require<Body>();
        body.IsKinematic = false;
        if (FromTop) body.AddExplosion(Blast, Transform.Position, BlastRadius);
        else part.Transform.Position += Vector3.UnitZ;
        part.Require<Sliceable>().Remove();
        _eatablePieces.Add(part.Require<Slice>());
        var (low, high) = part.Require<Collider>().Bounds;
        _sliceEffect?.Create((low + high) / 2, Quaternion.Identity);
    }

    private async Task Swallow(Slice piece)
    {
        var place = piece.Transform;
        piece.Object.Require<Body>().IsKinematic = true;
        piece.Object.Require<Collider>().Enabled = false;
        place.TweenScale(EatenScale, BiteAt);
        await Tweens.Sequence().Append(place.TweenJump(_mouth.Position, JumpPower, JumpSeconds))
            .Insert(BiteAt, _character.TweenPunchScale(Punch, PunchSeconds, vibrato: 1, Elasticity))
            .Insert(JumpSeconds, place.TweenScale(0, GoneSeconds)).For(piece)
            .Finished(DestroyToken);
        Eaten++;
        _eatEffect.Create(_mouth.Position, Quaternion.Identity);
    }
}

/*
 * Turns cut things into food and food into growth. HandleSlice frees the parts of a cut and starts
 * a Collect task for each, which waits, makes the part harmless and hands it to Fetch for the
 * flight. On arrival Fetch may call Grow, then counts and destroys the part. Growth gathers in
 * _totalScale and reaches the player's own scale only at a swell, while the camera moves back with
 * each part that grows him.
 */
using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Slicing;

/// <summary>Swallows whatever was cut, part by part; the player swells with every few of them, and the camera makes room.</summary>
public sealed class CollectorManager : SingletonBehaviour<CollectorManager>
{
    private const string Slicing = "Slicing", AxeVisible = "Axe Visible", SliceName = "Slice of ";
    private const float LookSeconds = .1f, LieSeconds = 1.8f, BetweenParts = .3f, FlightsPerSecond = 2, SwallowedScale = .4f, ShrinkSeconds = 1;
    private const float ZoomSeconds = .3f, SwellSeconds = 1;

    private static readonly Vector3 Swell = new(-.2f, .5f, -.2f);

    public required Transform Player;

    /// <summary>Where parts fly to.</summary>
    public required Transform CollectionPoint;
    public float GrowthRate = .03f;
    public required Vector3 _zoomOffset;
    public float _zoomMultiplier = .1f;

    /// <summary>So many parts make one swell.</summary>
    public int _growTheshold = 10;
    public required VirtualCamera _followCharacterCamera;
    public required Template _absorbEffect, _growEffect;

    /// <summary>Whoever has become so large eats on without growing: there is only so much room in a town.</summary>
    public float _largestScale = float.PositiveInfinity;

    private Coat? _characterOutline;
    /// <summary>
    /// Runs ahead of the scale one sees: with the default numbers ten parts add 10 * .03 = .3, and
    /// only then does he go from 1 to 1.3.
    /// </summary>
    private float _totalScale = 1;
    private float _timesGrown;

    /// <summary>Parts on their way to him.</summary>
    public int Flying { get; private set; }

    public int Swallowed { get; private set; }

    private static CharacterVisuals? Look => PlayerController.Exists(out var player) ? player.cv : null;

    /// <summary>Lets the parts of something fall, and fetches them one after the other.</summary>
    public void HandleSlice(SliceData data, bool isCharacter)
    {
        for (int i = 0; i < data.Parts.Length; i++)
        {
            var part = data.Parts[i];
            part.Name = SliceName + part.Name;
            part.Require<Body>().IsKinematic = false;
            part.Require<SliceObject>().timesSliced++;
            if (isCharacter)
            {
                // The parent goes first, because a local scale is measured against it.
                part.SetParent(null);
                part.Transform.LocalScale = Vector3.One;
            }

            // The index staggers the parts: the first sets off after 1.8 seconds, the fourth after
            // 3 * .3 + 1.8 = 2.7.
            Collect(part, i, DestroyToken).Forget();
        }
    }

    public void ZoomOut() =>
        _followCharacterCamera.TweenFollowOffset(_followCharacterCamera.FollowOffset + _zoomOffset * _zoomMultiplier, ZoomSeconds);

    protected override void OnStarted()
    {
        GetRendColor(DestroyToken).Forget();
        var look = Look;
        if (look == null || look.animator == null) return;
        look.animator.Set(Slicing, true);
        look.animator.Set(AxeVisible, true);
    }

    /// <summary>One coat lies over all that is drawn of him.</summary>
    private async Task GetRendColor(CancellationToken ct)
    {
        await Wait.Seconds(LookSeconds, ct);
        var look = Look;
        if (look != null) _characterOutline = look.Object.GetInChildren<Coat>();
    }

    private async Task Collect(SceneObject part, int delay, CancellationToken ct)
    {
        await Wait.Seconds(delay * BetweenParts + LieSeconds, ct);
        // The part may be gone after the wait, since until now it could still be cut or destroyed.
        if (part == null) return;
        part.Require<Sliceable>().Remove();
        if (part.TryGet<PushedApart>(out var push)) push.Remove();
        part.Require<Collider>().Enabled = false;
        part.Require<Body>().IsKinematic = true;        // or it would fall while it flies
        part.Transform.TweenScale(SwallowedScale, ShrinkSeconds);
        Flying++;
        // The finally keeps Flying right even when the flight is cancelled or the part vanishes on
        // the way.
        try { await Fetch(part, ct); }
        finally { Flying--; }
    }

    private async Task Fetch(SceneObject part, CancellationToken ct)
    {
        var start = part.Transform.Position;
        for (float way = 0; ; way = MathF.Min(way + FlightsPerSecond * Clock.Delta, 1))
        {
            if (part == null) return;
            // The target is read anew each frame, so the part still meets a player who walks on.
            // At 2 flights per second it arrives after half a second.
            part.Transform.Position = Vector3.Lerp(start, CollectionPoint.Position, way);
            if (way >= 1) break;
            await Wait.NextFrame(ct);
        }

        // The limit is tested before the step is added, so the last step may end slightly above
        // it.
        if (part.Require<SliceObject>().Grow && _totalScale < _largestScale) Grow();
        _absorbEffect.Create(CollectionPoint.Position, Quaternion.Identity);
        Swallowed++;
        // Shrinking takes a whole second but the flight only half, so the tween is still running
        // here and must end before its part does.
        part.Transform.KillTweens();
        part.Destroy();
    }

    private void Grow()
    {
        _totalScale += GrowthRate;
        if (++_timesGrown >= _growTheshold)
        {
            _timesGrown = 0;
            // A punch from the last swell may still be running; it is finished first so that it
            // can't disturb the new scale.
            Player.CompleteTweens();
            Player.LocalScale = new(_totalScale);
            Player.TweenPunchScale(Swell * _totalScale, SwellSeconds, vibrato: 10, elasticity: 1);
            if (_characterOutline != null)
            {
                _characterOutline.KillTweens();
                _characterOutline.Flash = 1;
                _characterOutline.TweenFlash(0, SwellSeconds);
            }

            _growEffect.Create(CollectionPoint.Position, Quaternion.Identity);
        }

        ZoomOut();
    }
}

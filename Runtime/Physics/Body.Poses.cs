namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Where physics has the body, where it is shown, and what code changes about it.</summary>
public sealed partial class Body
{
    /// <summary>Farther than this in one step is no movement but a jump, which is not shown as a glide.</summary>
    private const float LongestStep = 2;

    // Before the last step, after it, and as last written to the transform.
    private Pose previous, current, shown;
    private float thinnest = float.MaxValue;
    private bool isLost;

    internal bool AwaitsPush, AwaitsWeight;

    /// <summary>How many objects stand above its own.</summary>
    internal int Depth;

    /// <summary>Where a collider sits, seen from the object's own place and turn.</summary>
    internal Pose SeatOf(in Pose collider, Vector3 centre)
    {
        var own = Pose.Of(Transform);
        return new(own.ToLocal(collider.ToWorld(centre)), Quaternion.Conjugate(own.Rotation) * collider.Rotation);
    }

    /// <summary>
    /// Takes over what code wrote to the transform. Axes that it left alone keep their exact place, not the shown one,
    /// so that steering sideways by hand costs no forward speed.
    /// </summary>
    internal void Push(bool inStep)
    {
        if (Rigid is not { } rigid) return;
        var written = Pose.Of(Transform);
        if (written == shown) return;
        // Below a parent even an axis that was left alone is read back a little off: so small a change shifts the exact place.
        float slack = Object.Parent == null ? 0 : 1e-5f * (1 + shown.Position.Length());
        var (place, last) = (current.Position, previous.Position);
        for (int axis = 0; axis < 3; axis++)
        {
            float change = written.Position[axis] - shown.Position[axis];
            if (change == 0) continue;
            bool isShift = MathF.Abs(change) <= slack && place[axis] != shown.Position[axis];
            (place[axis], last[axis]) = isShift ? (place[axis] + change, last[axis] + change) : (written.Position[axis], written.Position[axis]);
        }

        bool isTurned = written.Rotation != shown.Rotation;
        bool isJump = !inStep || Vector3.DistanceSquared(previous.Position, place) > LongestStep * LongestStep;
        if (isJump) previous = new(last, isTurned ? written.Rotation : previous.Rotation);
        current = new(place, isTurned ? written.Rotation : current.Rotation);
        shown = written;
        if (isKinematic) PhysicsSystem.WakeWhatTouches(rigid);
        rigid.Data.Position = current.ToWorld(MassCentre);
        rigid.Orientation = current.Rotation;       // tells the world of both, which is dear
        LookAround(isKnown: isKinematic);
    }

    /// <summary>At the start of a step the transform tells the exact place.</summary>
    internal void BeginStep()
    {
        FollowParent();
        previous = current;
        Write(current);
    }

    /// <summary>Before the solver's steps: how much speed is lost in each, and whether the body is fast enough to skip thin walls.</summary>
    internal void Prepare(float seconds)
    {
        if (isKinematic) return;
        var loss = (Math.Clamp(Drag * seconds, 0, 1), Math.Clamp(SpinDrag * seconds, 0, 1));
        if (Rigid!.Damping != loss) Rigid.Damping = loss;
        float limit = thinnest * (Rigid.EnableCcd ? 0.02f : 0.25f);     // until it has really stopped: the wall takes its speed in several steps
        bool isFast = ((Vector3)Rigid.Velocity).Length() * seconds > limit;
        if (Rigid.EnableCcd != isFast) Rigid.EnableCcd = isFast;
    }

    /// <summary>Reads back where the solver has moved the body.</summary>
    internal void Pull()
    {
        if (isKinematic || !Rigid!.IsActive) return;
        Quaternion rotation = Rigid.Orientation;
        var place = (Vector3)Rigid.Position - Vector3.Transform(MassCentre, rotation);
        if (!float.IsFinite(place.LengthSquared() + rotation.LengthSquared()))
        {
            PutBack();
            return;
        }

        current = new(place, rotation);
        Write(current);
        if (current != previous) LookAround();
    }

    /// <summary>Squeezed beyond all numbers: it rests where it was before, or its whole world would follow it.</summary>
    private void PutBack()
    {
        if (!isLost) Log.Warning($"\"{Object.Path}\" was squeezed out of the world, and is put back");
        isLost = true;
        (Rigid!.Orientation, Rigid.Position) = (previous.Rotation, previous.ToWorld(MassCentre));
        Rigid.Velocity = Rigid.AngularVelocity = Vector3.Zero;
    }

    /// <summary>Between steps the object is shown on its way from the last place to the present one.</summary>
    internal void Show(float progress)
    {
        FollowParent();
        Write(previous == current ? current : Pose.Between(previous, current, progress));
    }

    /// <summary>A body moved by code goes with the object above it, which physics may have written just now.</summary>
    private void FollowParent()
    {
        if (isKinematic && AwaitsPush) Push(inStep: false);
    }

    private void Write(in Pose pose)
    {
        if (pose == shown && Object.Parent == null) return;
        if (pose != shown || !isKinematic)      // who goes with his parent is there already
        {
            system!.Writer = this;
            Transform.Position = pose.Position;
            Transform.Rotation = pose.Rotation;
            system.Writer = null;
            shown = Pose.Of(Transform);
        }

        for (int i = 0; i < Colliders.Count; i++) _ = Colliders[i].Transform.Version;    // read, so that the next change is announced
    }

    /// <summary>Its triggers and colliders may have met or left others.</summary>
    /// <param name="isKnown">The world has been told already where they are.</param>
    private void LookAround(bool isKnown = false)
    {
        foreach (var collider in Colliders)
        {
            if (!isKnown) collider.RefreshTree();
            system!.Triggers.Look(collider);
        }
    }

    private void Touch()
    {
        // While physics writes a body, bodies below it that physics moves as well are written next.
        if (system!.Writer is null || (isKinematic && !ReferenceEquals(system.Writer, this))) system.AwaitPush(this);
    }
}

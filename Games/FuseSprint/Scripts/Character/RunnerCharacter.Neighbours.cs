/*
 * Keeps the row as a chain in which two neighbours point at each other and one joint holds them
 * together. ConnectToCharacter puts the joint on the caller and sets the links on both sides;
 * DisconnectFromCharacter clears both links and removes the joint. A runner who leaves joins the
 * two he stood between.
 */
namespace Quandrel.FuseSprint.Character;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Shoulder to shoulder: whom he holds on to.</summary>
public sealed partial class RunnerCharacter
{
    private const float Shoulder = 0.5f, PullSeconds = 0.3f;

    private RunnerCharacter? _leftConnection, _rightConnection;

    public RunnerCharacter? LeftConnection => _leftConnection;
    public RunnerCharacter? RightConnection => _rightConnection;

    /// <summary>Draws two runners together. The other one shoots as this one does from now on.</summary>
    /// <param name="isLeftConnection">Whether the other one comes to his left.</param>
    public void ConnectToCharacter(RunnerCharacter other, bool isLeftConnection)
    {
        if (_leftConnection == other || _rightConnection == other) return;
        // A left neighbour is held at the point 0.5 to his own right, so he comes to rest half a
        // unit to the left of this one.
        Pull(other, isLeftConnection ? Shoulder : -Shoulder);
        other.SetFireRate(GetFireRate());
        other.SetAdditionalDamage(GetAdditionalDamage());
        Remember(other, isLeftConnection);
        other.Remember(this, !isLeftConnection);
    }

    public void DisconnectFromCharacter(RunnerCharacter other)
    {
        if (_leftConnection != other && _rightConnection != other) return;
        Forget(other);
        other.Forget(this);
    }

    /// <summary>Leaves the row, which closes up behind him.</summary>
    public void DisconnectFromAndConnectNeighbors()
    {
        // Both are read first, because disconnecting clears the fields.
        var (left, right) = (_leftConnection, _rightConnection);
        if (left != null) DisconnectFromCharacter(left);
        if (right != null) DisconnectFromCharacter(right);
        // The right one is the caller, so he carries the new joint and the left one takes over his
        // fire rate and extra damage.
        if (left != null && right != null) right.ConnectToCharacter(left, isLeftConnection: true);
        _leftConnection = _rightConnection = null;
    }

    private void Remember(RunnerCharacter other, bool isLeft)
    {
        if (isLeft) _leftConnection = other;
        else _rightConnection = other;
    }

    private void Forget(RunnerCharacter other)
    {
        // Whoever is not the left one is taken for the right one, so the link must be checked
        // before, as DisconnectFromCharacter does.
        if (_leftConnection == other) _leftConnection = null;
        else _rightConnection = null;
        // Just one of the two carries the joint, which is why Forget runs on both.
        foreach (var component in Object.Components)
            if (component is PullJoint joint && joint.ConnectedBody == other._rigidBody) joint.Remove();
    }

    private void Pull(RunnerCharacter other, float side)
    {
        var place = new Vector3(side, 0, 0);
        // The limit starts at the present distance, so nobody is jerked, and the tween then
        // shrinks it to 0. With this one at x 0 and a left neighbour at -3, it starts at 2.5.
        var joint = new PullJoint
        {
            ConnectedBody = other._rigidBody, ConnectedAnchor = place, Limit = Vector3.Distance(Transform.Position, other.Transform.Position + place),
        };
        Object.Add(joint);
        joint.Tween(ValueKind.Number, static j => j.Limit, static (j, limit) => j.Limit = limit, 0, PullSeconds);
    }
}

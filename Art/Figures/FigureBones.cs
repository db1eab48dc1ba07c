namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lets a <see cref="Figure"/> go limp. Its own object becomes the trunk, head and limbs hang on it. All of it is still while clips
/// move the figure; <see cref="LetGo"/> hands it over to physics.
/// </summary>
public static class FigureBones
{
    private const float TrunkMass = 2, LimbMass = .4f, HeadMass = .8f;

    /// <summary>Adds bodies, colliders that are off, and joints. A body and a collider on the figure itself are used as they are.</summary>
    public static void Add(SceneObject figure)
    {
        var trunk = figure.Get<Body>();
        if (trunk == null) figure.Add(trunk = new Body { Mass = TrunkMass, IsKinematic = true });
        if (figure.Get<Collider>() == null)
            figure.Add(new CapsuleCollider { Radius = .24f, Height = .56f, Centre = new(0, Figure.Hip + .2f, 0), Enabled = false });

        Bone(figure, trunk, "Head", HeadMass, Vector3.UnitY, 30, new SphereCollider { Radius = .36f, Centre = new(0, Figure.HeadMiddle, 0) });
        foreach (string side in (string[])["L", "R"])
        {
            Bone(figure, trunk, "Arm." + side, LimbMass, -Vector3.UnitY, 80,
                new CapsuleCollider { Radius = .085f, Height = .36f, Centre = new(0, -.18f, 0) });
            Bone(figure, trunk, "Leg." + side, LimbMass, -Vector3.UnitY, 55,
                new CapsuleCollider { Radius = .1f, Height = .3f, Centre = new(0, -.14f, .02f) });
        }
    }

    /// <summary>Limp, or back in the hands of its clips.</summary>
    public static void LetGo(SceneObject figure, bool isLimp = true)
    {
        foreach (var animator in figure.GetAllInChildren<Animator>()) animator.Enabled = !isLimp;
        foreach (var body in figure.GetAllInChildren<Body>()) body.IsKinematic = !isLimp;
        var limpness = figure.Get<Limpness>();
        if (limpness == null) figure.Add(limpness = new());
        limpness.Switch(isLimp);
    }

    /// <summary>Remembers which colliders are on only while the figure is limp: what others meet when it stands is no business of its
    /// bones.</summary>
    private sealed class Limpness : Component
    {
        private readonly List<Collider> solid = [];

        public void Switch(bool isLimp)
        {
            if (isLimp) solid.AddRange(Object.GetAllInChildren<Collider>(true).Where(static collider => !collider.Enabled));
            foreach (var collider in solid) collider.Enabled = isLimp;
            if (!isLimp) solid.Clear();
        }
    }

    private static void Bone(SceneObject figure, Body trunk, string name, float mass, Vector3 way, float cone, Collider collider)
    {
        var bone = figure.FindDeep(name) ?? throw new ArgumentException($"\"{figure.Name}\" has no {name}.");
        bone.Layer = Layers.Limbs;
        collider.Meets = ~Layers.Mask(Layers.Limbs, figure.Layer);
        collider.Enabled = false;
        bone.Add(collider);
        bone.Add(new Body { Mass = mass, IsKinematic = true, Drag = .3f, SpinDrag = 3 });
        bone.Add(new BallJoint { ConnectedBody = trunk, Axis = way, Cone = cone });
    }
}

/*
 * Lets one formula pose several named parts at once, from the clip's time in seconds. Each Bind
 * makes a Bound with its own found transforms and two saved poses. ClipPlayback calls Remember, if
 * the new clip is to glide in, before it releases the old clip, then Attach, then Show for each
 * moment. Show blends from the remembered pose while glide is below 1, and Release puts back the
 * pose noted by Attach.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Several parts that one formula moves.</summary>
internal sealed class FormulaTrack(string[] parts, PoseFormula formula) : Track
{
    public override BoundTrack Bind() => new Bound(parts, formula);

    private sealed class Bound(string[] parts, PoseFormula formula) : BoundTrack
    {
        private readonly Transform[] targets = new Transform[parts.Length];
        private readonly (Vector3 Position, Quaternion Rotation, Vector3 Scale)[] rests = new (Vector3, Quaternion, Vector3)[parts.Length];
        /// <summary>
        /// What was on show before the old clip was released, perhaps in the middle of a move; a
        /// glide starts from here, not from the rest pose.
        /// </summary>
        private readonly (Vector3 Position, Quaternion Rotation, Vector3 Scale)[] before = new (Vector3, Quaternion, Vector3)[parts.Length];

        public override void Remember(SceneObject root)
        {
            Find(root);
            Note(before);
        }

        public override void Attach(SceneObject root)
        {
            Find(root);
            Note(rests);
        }

        private void Note((Vector3, Quaternion, Vector3)[] pose)
        {
            for (int i = 0; i < targets.Length; i++) pose[i] = (targets[i].LocalPosition, targets[i].LocalRotation, targets[i].LocalScale);
        }

        /// <summary>
        /// Found parts are kept for later starts of the clip and sought again only when their
        /// object is gone or in no scene.
        /// </summary>
        private void Find(SceneObject root)
        {
            for (int i = 0; i < parts.Length; i++)
            {
                // A missing part is played by a stand-in that nobody sees, so that formulas need no tests.
                if (targets[i] is null || targets[i].Object == null || targets[i].Object.Scene is null)
                    targets[i] = (FindPart(root, parts[i]) ?? new SceneObject(parts[i])).Transform;
            }
        }

        public override void Show(float share, float seconds, float glide)
        {
            if (glide >= 1)
            {
                formula(targets, seconds);
                return;
            }

            // From the rest pose, since a formula may leave some parts alone.
            Release();
            formula(targets, seconds);
            // Eases the blend at both ends: .25 becomes about .16, while .5 stays .5.
            glide = glide * glide * (3 - 2 * glide);
            for (int i = 0; i < parts.Length; i++)
            {
                // An empty name is the root, which is neither blended here nor put back by
                // Release, so it stays where the clip has moved it.
                if (parts[i].Length == 0) continue;
                var (target, from) = (targets[i], before[i]);
                target.LocalPosition = Vector3.Lerp(from.Position, target.LocalPosition, glide);
                target.LocalRotation = Quaternion.Slerp(from.Rotation, target.LocalRotation, glide);
                target.LocalScale = Grow(from.Scale, target.LocalScale, glide);
            }
        }

        /// <summary>What one of the poses hides is there or not: shrunken halfway, eyes would sink into their head.</summary>
        private static Vector3 Grow(Vector3 from, Vector3 to, float glide)
        {
            if (from != Vector3.Zero && to != Vector3.Zero) return Vector3.Lerp(from, to, glide);
            return glide < .5f ? from : to;
        }

        public override void Release()
        {
            for (int i = 0; i < parts.Length; i++)
                if (parts[i].Length > 0) (targets[i].LocalPosition, targets[i].LocalRotation, targets[i].LocalScale) = rests[i];
        }
    }
}

namespace Quandrel.Legacy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Small things that the older games do all the time.</summary>
public static class Utilities
{
    /// <summary>The one that all share.</summary>
    public static Random RNG => World.Current.Random;

    public static void Shuffle<T>(IList<T> list)
    {
        for (int n = list.Count; n > 1;)
        {
            int k = RNG.Next(n--);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    /// <summary>Finds the component unless it is known already.</summary>
    /// <param name="force">Looks again in any case.</param>
    public static void EnsureComponent<T>(SceneObject baseObject, ref T? component, bool inChildren = false, bool force = false) where T : Component
    {
        if (component == null || force) component = inChildren ? baseObject.GetInChildren<T>() : baseObject.Get<T>();
    }

    public static Transform SetLayerForAllChildren(Transform root, int layer)
    {
        root.Object.SetLayer(layer);
        return root;
    }

    public static Transform DestroyChildren(Transform transform)
    {
        for (int i = transform.Object.Children.Count - 1; i >= 0; i--) transform.Object.Children[i].Destroy();
        return transform;
    }

    public static Transform HideChildren(Transform transform)
    {
        for (int i = transform.Object.Children.Count - 1; i >= 0; i--) transform.Object.Children[i].SetActive(false);
        return transform;
    }

    /// <summary>Somewhere below, each child's own family before the next child.</summary>
    public static Transform? RecursiveFindChild(Transform parent, string childName) => parent.Object.FindDeep(childName)?.Transform;

    /// <summary>0 also where none has that name.</summary>
    public static int GetArrayIndexByName<T>(T[] array, string name) where T : Component =>
        Math.Max(0, Array.FindIndex(array, item => item.Object.Name == name));

    public static Vector3 GetRandomPointInsideCollider(BoxCollider boxCollider)
    {
        var half = boxCollider.Size / 2;
        var point = new Vector3(Dice.Range(-half.X, half.X), Dice.Range(-half.Y, half.Y), Dice.Range(-half.Z, half.Z));
        return boxCollider.Transform.ToWorld(boxCollider.Centre + point);
    }
}

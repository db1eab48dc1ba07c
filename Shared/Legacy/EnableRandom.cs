using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Leaves some of its objects in the scene and takes the others away.</summary>
public sealed class EnableRandom : Component
{
    /// <param name="sceneObject">None: a chance that nothing is there.</param>
    /// <param name="enableChange">A probability, or a weight where only one is left.</param>
    public readonly record struct RandomSceneObject(SceneObject? sceneObject, float enableChange);

    public bool onlyEnableOne;
    public RandomSceneObject[] objectPool = [];

    protected override void OnStarted()
    {
        int only = onlyEnableOne ? WeightedDraw.Index(Array.ConvertAll(objectPool, static entry => entry.enableChange)) : -1;
        for (int i = 0; i < objectPool.Length; i++)
        {
            var item = objectPool[i].sceneObject;
            if (item == null) continue;
            bool stays = onlyEnableOne ? i == only : objectPool[i].enableChange > Dice.Value;
            item.SetActive(stays);
            if (!stays) item.Destroy();
        }
    }
}

namespace Quandrel.Application.ExampleFeatureName;

using Quandrel.Runtime;

/// <summary>Binds the feature, once it stands in the application's list of installers.</summary>
public sealed class ExampleFeatureNameInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<ExampleFeatureNameController>();
}

[assembly: System.Runtime.CompilerServices.InternalsVisibleTo("Quandrel.Tests")]

namespace Zorvanta.Desktop.Tests;

/// <summary>A measurement. Its outcome depends on what else the machine does, so it runs only with ZORVANTA_BENCHMARKS=1.</summary>
sealed class BenchmarkAttribute : FactAttribute
{
    public BenchmarkAttribute()
    {
        if (Environment.GetEnvironmentVariable("ZORVANTA_BENCHMARKS") != "1")
            Skip = "A benchmark: set ZORVANTA_BENCHMARKS=1 to run it.";
    }
}

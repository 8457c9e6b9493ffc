namespace Zorvanta.Platform.Motion;

/// <summary>Says in plain words what is wrong in a motion script, and where.</summary>
public sealed class MotionScriptException(string file, int line, string problem) : Exception($"{file}, line {line}: {problem}");

/*
 * Warnings go straight to standard error, each ending its line.
 */
namespace Pellomar.Engine;
public static class Log { public static void Warn(string s) => Console.Error.WriteLine(s); }

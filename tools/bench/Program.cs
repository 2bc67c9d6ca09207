using System.Globalization;
using Pellomar.Bench;

Print("login.ms", Login.Milliseconds());

static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###}"));

namespace Pellomar.Common;

/// <summary>One of the two lanes that lie above each other. The host's towers stand on the bottom one.</summary>
public enum Floor
{
    bottom,
    up,
}

public static class Floors
{
    extension(Floor floor)
    {
        public Floor Other => floor == Floor.up ? Floor.bottom : Floor.up;
    }
}

/*
 * Sets four fruit sprites in a square, three units apart, without a camera of its own.
 */
namespace Pellomar.Gallery.Scenes;

public static class Fruits
{
    public static SceneObject Basket() => new("basket")
    {
        new Sprite("fruits/01") { Position = new(-1.5f, 1) },
        new Sprite("fruits/02") { Position = new(1.5f, 1) },
        new Sprite("fruits/03") { Position = new(-1.5f, -2) },
        new Sprite("fruits/05") { Position = new(1.5f, -2) },
    };
}

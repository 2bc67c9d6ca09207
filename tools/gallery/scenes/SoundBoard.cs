namespace Pellomar.Gallery.Scenes;

public static class SoundBoard
{
    /// <summary>Every sound and tune, to be heard with a click; the next one ends a tune.</summary>
    public static SceneObject AllSounds()
    {
        var speaker = new Speaker();
        var list = new Grid(columns: 3, spacing: 8);
        foreach (var sound in Sounds.All.Distinct().OrderByDescending(sound => sound.Length))
            list.Add(new Card(sound.Name, () =>
            {
                speaker.Sound = sound;
                speaker.Play();
            }, width: 242));

        return new Canvas("sounds")
        {
            Match = 0,
            Contents = { new Image { Tint = new(0xff5a3f8f) }.FillParent(), new ScrollView(list).FillParent(12, 12, 12, 60), speaker },
        };
    }
}

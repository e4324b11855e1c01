namespace Brindlex.Ui;

/// <summary>Pictures by key. The first whose key, or whose own path, is asked for is given.</summary>
public sealed class SpriteDictionary(params (string SpriteKey, string Sprite)[] spriteElements)
{
    public string? First => spriteElements.FirstOrDefault().Sprite;

    public string? Get(string name) =>
        Array.Find(spriteElements, element => element.SpriteKey == name || element.Sprite == name).Sprite;
}

/// <summary>Shows one of a dictionary's pictures, or nothing.</summary>
public sealed class DictionaryImage(SpriteDictionary spriteDictionary) : Picture
{
    public void SetImage(string spriteReference) => Path = spriteDictionary.Get(spriteReference);
}

#pragma once
#include "engine/scene/Content.h"
#include "engine/scene/ContentLookup.h"
#include "engine/scene/TemplateFile.h"

// Turns the objects of one file into living ones, and gathers every mistake on the way.
class TemplateReader final : public ContentReader {
 public:
  TemplateReader(std::string folder, TemplateTally& tally) : _folder(std::move(folder)), _tally(tally) {}

  // Makes the objects with all their values and references. None of them has woken yet.
  std::vector<SceneObject*> Build(const std::vector<TemplateNode>& nodes, SceneObject* parent);

  SceneObject& Here() override { return *_here; }
  void Slip(std::string_view key, const std::string& what) override;
  void Under(std::string_view key, const std::function<void()>& read) override;
  void Later(std::function<void()> connect) override;
  std::vector<FoundPart> Find(const Json& name, const FieldType& reference, bool many) override;
  const std::string& Folder() const override { return _folder; }
  const Json& Facts() const override { return _facts; }

  NameSearch Names() override;
  FoundPart FindPrototype(const Json& name, const FieldType& reference) override;
  bool MayName(const ContentType& type) const override;

 private:
  struct Waiting {
    SceneObject* here;
    std::vector<std::string> keys;
    std::function<void()> connect;
  };

  void Fill(SceneObject& object, const TemplateNode& node);
  void AddComponent(const std::string& className, const Json& values);
  // Goes on behind whatever is thrown.
  void Try(const std::function<void()>& read);
  // Keeps a mistake together with its place.
  void Note(const char* what);
  void RunLater();
  void FindPartners(Component& component);

  std::string _folder;
  Json _facts;
  TemplateTally& _tally;
  std::vector<SceneObject*> _roots;
  SceneObject* _here = nullptr;
  std::vector<std::string> _keys;  // from the object down to the value that is being read
  std::vector<Waiting> _later;
  std::size_t _objects = 0;
};

// The one object of a file, below a parent, for prototypes. Null after a mistake.
SceneObject* BuildFile(const std::string& file, SceneObject& parent, TemplateTally& tally);
